import { ChordInversion } from '../theory/chords/chord_inversion';
import { Chords } from '../theory/chords/chords';
import { ProgressionElementQuality } from '../theory/progressions/progression_element_quality';
import type { ReferenceVoicings } from './progression_voicings_preferences';

/**
 * Returns the library chords that progressions can use for each chord quality and inversion. `allowCompatible` adds
 * richer chords, such as G9 for G7, and puts them first.
 */
export function referenceVoicings(allowCompatible: boolean): ReferenceVoicings {
  const ranked = Chords.map(chord => ({ chord, rank: chord.rankNoKey }))
    .sort((a, b) => b.rank - a.rank)
    .map(({ chord }) => chord);
  return new Map(
    ProgressionElementQuality.values.map(quality => {
      const { subChordTypes } = quality;
      const types = allowCompatible ? subChordTypes : new Set([...subChordTypes].slice(0, 1));
      const chords = ranked.filter(({ subChordType }) => types.has(subChordType));
      return [
        quality,
        new Map(
          ChordInversion.values.map(inversion => [
            inversion,
            chords.filter(chord => chord.inversion === inversion),
          ]),
        ),
      ];
    }),
  );
}
