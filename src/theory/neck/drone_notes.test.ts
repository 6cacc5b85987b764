/*
 * Checks the MIDI keys of melodies, arpeggios and intervals over a drone. Where key, string and
 * order are random, the notes are sorted and measured from the lowest one; elsewhere the inputs
 * are fixed and exact keys are expected.
 */
import { expect, it } from 'vitest';
import { MajorChordType } from '../chords/chord_type';
import { ChordInterval } from '../notes/chord_interval';
import { MusicNote } from '../notes/music_note';
import { DiatonicScale, PentatonicScale } from '../scales/scale_type';
import { arpeggioNotes, intervalNotes, type ScaleStep, scaleNotes, scaleOverDrone } from './drone_notes';

const upwards = Array.from({ length: 8 }, (_, degree): ScaleStep => [degree, false]);

// With its octave, the five-note scale has 6 entries for 8 steps, so degree 3 becomes round(3 / 8
// * 6) = 2 and repeats the note 50.
it.each([
  ['a major scale', DiatonicScale.major, upwards, [45, 47, 49, 50, 52, 54, 56, 57]],
  ['a five-note scale', PentatonicScale.minorPentatonic, upwards, [45, 48, 50, 50, 52, 55, 57, 57]],
  [
    'a scale with a degree one octave lower',
    DiatonicScale.major,
    [...upwards.slice(1), [1, true]] as ScaleStep[],
    [47, 49, 50, 52, 54, 56, 57, 35],
  ],
])('scaleNotes returns the right MIDI keys for %s', (_, scale, steps, keys) =>
  expect(scaleNotes(scale, steps, 45)).toEqual(keys),
);

it.each([
  ['one octave of a scale', () => scaleOverDrone(DiatonicScale.major), [0, 2, 4, 5, 7, 9, 11, 12]],
  ['two octaves of a chord', () => arpeggioNotes(MajorChordType.maj), [0, 4, 7, 12, 16, 19, 24]],
])('%s over a drone has all its notes, in the key of the drone', (_, play, semitones) => {
  // Each call draws a new key and order, so one run could pass by luck.
  for (let times = 0; times < 20; times++) {
    const { drone, notes } = play();
    const [root = 0, ...others] = notes.toSorted((a, b) => a - b);
    expect([root, ...others].map(key => key - root)).toEqual(semitones);
    // The scale can start on a higher string than the drone, so whole octaves may lie between
    // them.
    expect((root - drone) % 12).toBe(0);
  }
});

it('a note that is played over a drone is never lower than the open low E string', () => {
  // The shift gives 46 - 12 = 34, which is below 40, so the note goes back up to 46.
  const options = { key: MusicNote.a, octaveShift: -1 };
  expect(intervalNotes(ChordInterval.min2, options)).toEqual({ drone: 33, note: 46 });
});

it('the drone of an inverted interval is higher than the other note', () => {
  const options = { key: MusicNote.a, octaveShift: 0, inverted: true };
  expect(intervalNotes(ChordInterval.p5, options)).toEqual({ drone: 57, note: 52 });
});
