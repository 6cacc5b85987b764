/*
 * Pins the conversions to standard tuning, where the open low E string is key 40 and each fret
 * adds one.
 */
import { expect, it } from 'vitest';
import { ChordInterval } from '../notes/chord_interval';
import { MusicNote } from '../notes/music_note';
import { droneToMidi, intervalToMidi, notesToMidi, noteToMidi, stringFretToMidi } from './midi_keys';

// These calls run while the table is built, so one that throws stops the whole file, not a single
// test.
it.each([
  ['the lowest note', stringFretToMidi(0, 0), 40],
  ['a high fret', stringFretToMidi(5, 12), 76],
  ['a note on the low string', noteToMidi(MusicNote.a), 45],
  ['a note on the high string', noteToMidi(MusicNote.a, { string: 5 }), 69],
  ['a drone', droneToMidi(MusicNote.a), 33],
  ['an inverted drone', droneToMidi(MusicNote.a, { inverted: true }), 57],
  ['a fifth', intervalToMidi(ChordInterval.p5, MusicNote.a), 52],
  ['an octave', intervalToMidi(ChordInterval.octave, MusicNote.a), 57],
  ['a chord', notesToMidi([null, 3, 2, 0, 1, 0]), [48, 52, 55, 60, 64]],
])('%s has the right MIDI key', (_, found, expected) => expect(found).toEqual(expected));
