import type { FretLists } from '../../theory/neck/fret_lists';
import { MusicNote } from '../../theory/notes/music_note';

/** Moves a shape written in A to another key, so that it starts below the twelfth fret. */
export function shiftKey(frets: FretLists, key: MusicNote): FretLists {
  return MusicNote.shiftNotes(frets, key)[1];
}

/** One fret for each string, the first of its list: how chords are written. */
export function to1D(frets: FretLists): (number | null)[] {
  return frets.map(string => string?.[0] ?? null);
}

/** The shape of a chord that is written with one fret for each string. */
export function to2D(frets: readonly (number | null)[]): FretLists {
  return frets.map(fret => (fret === null ? null : [fret]));
}
