import { expect, it } from 'vitest';
import type { ChunkAction } from './chunk_action';
import { addedNoteTimeline, chordTimeline, singleNotesTimeline } from './timeline';

const volumes = { volume: 108, droneVolume: 127 };
const drone = { midiKey: 33 };
const notes = [{ midiKey: 45 }, { midiKey: 47 }, { midiKey: 48 }];

/**
 * Summarises what happens in each chunk of sound. "4 +47 -45" means that MIDI key 47 starts and key 45 ends in chunk 4.
 * "12 to 31" means that the final fade-out takes from chunk 12 to chunk 31.
 */
function outline(actions: readonly ChunkAction[]) {
  const keys = actions
    .filter(({ keysOn }) => keysOn.length > 0)
    .map(({ chunk, keysOn, keysOff }) =>
      [chunk, ...keysOn.map(key => `+${key}`), ...keysOff.map(key => `-${key}`)].join(' '),
    );
  const end = actions.findLastIndex(({ startGain }) => startGain === 1);
  return [...keys, `${actions[end]?.chunk} to ${actions.at(-1)?.chunk}`];
}

it.each([
  ['single notes', singleNotesTimeline(notes, 200, volumes), ['0 +45', '4 +47 -45', '8 +48 -47', '12 to 31']],
  ['short notes', singleNotesTimeline(notes, 120, volumes), ['0 +45', '2 +47 -45', '4 +48 -47', '6 to 25']],
  [
    'notes over a drone',
    singleNotesTimeline(notes, 200, { ...volumes, drone }),
    ['0 +33', '16 +45', '20 +47 -45', '24 +48 -47', '28 to 67'],
  ],
  ['a strummed chord', chordTimeline(notes, 50, volumes), ['0 +45', '1 +47', '2 +48', '43 to 62']],
  ['a chord without strumming', chordTimeline(notes, 30, volumes), ['0 +45 +47 +48', '40 to 59']],
  [
    'a note tapped during a strummed chord',
    addedNoteTimeline(drone, 108, chordTimeline(notes, 50, volumes)),
    ['0 +45 +33', '1 +47', '2 +48', '12 to 31'],
  ],
  [
    'a note tapped during a melody',
    addedNoteTimeline(drone, 108, singleNotesTimeline(notes, 200, volumes).slice(1)),
    ['0 +33', '10 to 29'],
  ],
])('the notes start and end in the expected chunks for %s', (_, actions, expected) =>
  expect(outline(actions)).toEqual(expected),
);

it('a drone fades in from silence', () => {
  const [first, second] = chordTimeline(notes, 50, { ...volumes, drone });
  expect(first).toMatchObject({ keysOn: [33], velocity: 127, startGain: 0, endGain: 1 / 16 });
  expect(second).toMatchObject({ keysOn: [], startGain: 1 / 16 });
});
