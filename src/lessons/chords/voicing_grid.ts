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

/** The inversions that lie beside the root position of the E string, on the E string itself and those above. */
const neighbours = {
  triad: { voicings: triadVoicings, strings: { E: 0, A: 1, D: 2, G: 0 }, inversions: 3 },
  drop2: { voicings: drop2Voicings, strings: { E: 0, A: 2, D: 3 }, inversions: 4 },
  drop3: { voicings: drop3Voicings, strings: { E: 0, A: 2 }, inversions: 4 },
};

export type GridKind = keyof typeof neighbours;

/** Voicings in one region of the neck, from the lowest strings to the highest. */
export interface GridRow {
  startFret: number;
  length: number;
  shapes: readonly FretLists[];
}

/** All voicings of a chord in a key, by the region of the neck, the lowest first. */
export function voicingGrid(type: SubChordType, key: MusicNote, kind: GridKind): GridRow[] {
  const { voicings, strings, inversions } = neighbours[kind];
  return ChordInversion.values
    .slice(0, inversions)
    .map(({ index }) =>
      Object.entries(strings).flatMap(([string, step]) => {
        const inversion = ChordInversion.values[(index + step) % inversions];
        const shape = voicings(type, inversion)[string as keyof TaughtVoicings];
        return shape ? [shape] : [];
      }),
    )
    .map(shapes => inKey(shapes, key))
    .sort((a, b) => a.startFret - b.startFret);
}

/** Moves the shapes of a row together. */
function inKey(shapes: readonly FretLists[], key: MusicNote): GridRow {
  const lowest = Math.min(...shapes.map(lowestFretOf));
  const shift = shiftTo(key, lowest);
  return {
    startFret: lowest + shift,
    length: Math.max(...shapes.map(highestFretOf)) - lowest + 1,
    shapes: shapes.map(shape => shape.map(string => string?.map(fret => fret + shift) ?? null)),
  };
}
