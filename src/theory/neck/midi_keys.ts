/** MIDI keys of notes on the neck, in standard tuning. Strings are numbered from 0, the low E string, to 5. */

import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { openStrings } from './frets';

const openAString = 45;

export function stringFretToMidi(string: number, fret: number): number {
  const openString = openStrings[string];
  if (openString === undefined) throw new RangeError(`The guitar has no string number ${string}`);
  return openAString + openString + fret;
}

/** Returns the MIDI key of a note at its lowest fret on a string. */
export function noteToMidi(note: MusicNote, { string = 0 }: { string?: number } = {}): number {
  return stringFretToMidi(string, note.fret(string));
}

/** Returns the MIDI key of a drone note: a low note from 28 to 39, or two octaves higher if `inverted` is true. */
export function droneToMidi(note: MusicNote, { inverted = false }: { inverted?: boolean } = {}): number {
  return noteToMidi(note) + (inverted ? 12 : -12);
}

export function intervalToMidi(interval: ChordInterval, root: MusicNote): number {
  return noteToMidi(root) + interval.realIndexOctave;
}

/** Converts the frets of a chord to MIDI keys. Muted strings are omitted. */
export function notesToMidi(frets: readonly (number | null)[]): number[] {
  return frets.flatMap((fret, string) => (fret === null ? [] : stringFretToMidi(string, fret)));
}

/** Converts the frets of a scale, arpeggio or chord to MIDI keys, starting with the low E string. */
export function allNotesToMidiBasic(frets: readonly (readonly number[] | null)[]): number[] {
  return frets.flatMap((onString, string) => (onString ?? []).map(fret => stringFretToMidi(string, fret)));
}
