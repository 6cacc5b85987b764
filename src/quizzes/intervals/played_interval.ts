/** An interval as two notes played on the neck. */

import { type DiagramBlock, diagram } from '../../blocks/diagram_blocks';
import { openStrings } from '../../theory/neck/frets';
import { noteToMidi, stringFretToMidi } from '../../theory/neck/midi_keys';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { simplestKeyName } from '../../theory/notes/key_name';
import type { MusicNote } from '../../theory/notes/music_note';
import { neckLength } from './interval_voicing';

export interface IntervalPlace {
  key: MusicNote;
  /** Where the root is played, at its lowest fret. */
  string: number;
  /** How many octaves wider the interval is than it need be. */
  octave: number;
  /** Whether the interval lies below the root. */
  inverted: boolean;
}

/** The root and the note. An octave is heard as one, never as the root again. */
export function intervalMidiNotes(
  { realIndex }: ChordInterval,
  { key, string, octave, inverted }: IntervalPlace,
): [root: number, note: number] {
  const root = noteToMidi(key, { string });
  return [root, inverted ? root + realIndex - 12 * (octave + 1) : root + (realIndex || 12) + 12 * octave];
}

/** The note is shown on the string that lets it lie nearest to the root, on the note's side of the root. */
export function intervalDiagram(interval: ChordInterval, place: IntervalPlace): DiagramBlock {
  const [, note] = intervalMidiNotes(interval, place);
  const { key, string: rootString, inverted } = place;
  const rootFret = key.fret(rootString);
  const distance = (fret: number) => Math.abs(fret - rootFret);
  const [nearest] = openStrings
    .map((_, string) => ({ string, fret: note - stringFretToMidi(string, 0) }))
    .filter(({ string, fret }) => fret >= 0 && (inverted ? string < rootString : string > rootString))
    .sort((a, b) => distance(a.fret) - distance(b.fret));
  const frets = openStrings.map((_, string) => {
    if (string === rootString) return [rootFret];
    return string === nearest?.string ? [nearest.fret] : null;
  });
  const intervals = new Set([ChordInterval.root, interval]);
  return diagram(frets, intervals, {
    rootKey: simplestKeyName(key, { intervals }),
    length: neckLength(frets),
    fretNumbers: false,
  });
}
