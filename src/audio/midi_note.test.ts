import { expect, it } from 'vitest';
import { allNotesToMidi } from './midi_note';

it('allNotesToMidi converts frets to MIDI keys', () => {
  const callback = () => {};
  expect(allNotesToMidi([null, [{ fret: 3, callback }, { fret: 5 }]])).toEqual([
    { midiKey: 48, callback },
    { midiKey: 50 },
  ]);
});
