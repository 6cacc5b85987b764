/** MIDI keys and diagram for an interval that is played as two notes. */

import { type DiagramBlock, diagram } from '../../blocks/diagram_blocks';
import { openStrings } from '../../theory/neck/frets';
import { noteToMidi, stringFretToMidi } from '../../theory/neck/midi_keys';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import { neckLength } from './interval_voicing';

export interface IntervalPlace {
  key: MusicNote;
  /** Number of the string that plays the root. 0 is the low E string. */
  string: number;
  /** Number of octaves added to the interval between the two notes. */
  octave: number;
  /** True if the interval is played downwards from the root. */
  inverted: boolean;
}

/** Returns the two notes of an interval as MIDI keys. The interval "root" is played as an octave. */
export function intervalMidiNotes(
  { realIndex }: ChordInterval,
  { key, string, octave, inverted }: IntervalPlace,
): [root: number, note: number] {
  const root = noteToMidi(key, { string });
  return [root, inverted ? root + realIndex - 12 * (octave + 1) : root + (realIndex || 12) + 12 * octave];
}

/**
 * Returns a diagram with the two notes of an interval, as near to each other as possible. The second note is on a
 * higher string than the root, or on a lower string if the interval is inverted.
 */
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
  return diagram(frets, new Set([ChordInterval.root, interval]), {
    rootKey: key,
    length: neckLength(frets),
    fretNumbers: false,
  });
}
