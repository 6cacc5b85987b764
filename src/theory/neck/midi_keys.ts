/** Which MIDI key sounds for a place on the neck, in standard tuning: strings 0 to 5 from the low E up. */

import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { openStrings } from './frets';

const openAString = 45;

export function stringFretToMidi(string: number, fret: number): number {
  const openString = openStrings[string];
  if (openString === undefined) throw new RangeError(`There is no string ${string}`);
  return openAString + openString + fret;
}

/** The lowest place of the note on the string. */
export function noteToMidi(note: MusicNote, { string = 0 }: { string?: number } = {}): number {
  return stringFretToMidi(string, note.fret(string));
}

/** The note an octave below its place on the low E string, or above it when inverted. */
export function droneToMidi(note: MusicNote, { inverted = false }: { inverted?: boolean } = {}): number {
  return noteToMidi(note) + (inverted ? 12 : -12);
}

export function intervalToMidi(interval: ChordInterval, root: MusicNote): number {
  return noteToMidi(root) + interval.realIndexOctave;
}

/** The keys of a shape with at most one fret a string; muted strings are skipped. */
export function notesToMidi(frets: readonly (number | null)[]): number[] {
  return frets.flatMap((fret, string) => (fret === null ? [] : stringFretToMidi(string, fret)));
}

/** The keys of all frets, the low E string first. */
export function allNotesToMidiBasic(frets: readonly (readonly number[] | null)[]): number[] {
  return frets.flatMap((onString, string) => (onString ?? []).map(fret => stringFretToMidi(string, fret)));
}
