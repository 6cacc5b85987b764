import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import {
  drop2Voicings,
  drop3Voicings,
  type TaughtVoicings,
  triadVoicings,
} from '../../theory/chords/taught_voicings';
import { type FretLists, highestFretOf, lowestFretOf, shiftTo } from '../../theory/neck/frets';
import type { MusicNote } from '../../theory/notes/music_note';

const gridKinds = {
  triad: { voicings: triadVoicings, inversionSteps: { E: 0, A: 1, D: 2, G: 0 }, inversions: 3 },
  drop2: { voicings: drop2Voicings, inversionSteps: { E: 0, A: 2, D: 3 }, inversions: 4 },
  drop3: { voicings: drop3Voicings, inversionSteps: { E: 0, A: 2 }, inversions: 4 },
};

export type GridKind = keyof typeof gridKinds;

/** Row of diagrams with voicings at nearby frets. The first voicing is on the lowest strings. */
export interface GridRow {
  startFret: number;
  length: number;
  shapes: readonly FretLists[];
}

/** Returns all voicings of a chord in a key. Each row has voicings at nearby frets; the lowest frets come first. */
export function voicingGrid(type: SubChordType, key: MusicNote, kind: GridKind): GridRow[] {
  const { voicings, inversionSteps, inversions } = gridKinds[kind];
  return ChordInversion.values
    .slice(0, inversions)
    .map(({ index }) =>
      Object.entries(inversionSteps).flatMap(([string, step]) => {
        // The string sets need different inversions, so that all voicings in a row of diagrams are at nearby frets.
        const inversion = ChordInversion.values[(index + step) % inversions];
        const shape = voicings(type, inversion)[string as keyof TaughtVoicings];
        return shape ? [shape] : [];
      }),
    )
    .map(shapes => moveToKey(shapes, key))
    .sort((a, b) => a.startFret - b.startFret);
}

/** Moves a row of chord shapes from the key of A to another key, all by the same number of frets. */
function moveToKey(shapes: readonly FretLists[], key: MusicNote): GridRow {
  const lowest = Math.min(...shapes.map(lowestFretOf));
  const shift = shiftTo(key, lowest);
  return {
    startFret: lowest + shift,
    length: Math.max(...shapes.map(highestFretOf)) - lowest + 1,
    shapes: shapes.map(shape => shape.map(string => string?.map(fret => fret + shift) ?? null)),
  };
}
