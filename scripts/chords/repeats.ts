import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { looksOf } from './looks';
import { writeFrets } from './write_table';

/**
 * Tells what a voicing repeats of the regular kinds. A drop voicing of the same chord may stand among the CAGED ones as
 * well. What only looks like a regular one when it is moved may not, unless everyone knows it from the other keys.
 */
export function repeatFinder(
  regular: readonly ChordVariant[],
): (candidate: Candidate) => 'drop' | 'alike' | 'forbidden' | undefined {
  const chords = new Map<string, string>();
  const looks = new Set<string>();
  for (const { voicingType, subChordType, inversion, voicings } of regular) {
    const isDrop = voicingType.memberName.startsWith('drop');
    for (const { frets } of voicings) {
      chords.set(writeFrets(frets), isDrop ? `${subChordType} ${inversion}` : '');
      for (const look of looksOf(subChordType, inversion, frets)) looks.add(look);
    }
  }
  return ({ entry: { type, inversion }, frets, usualRank }) => {
    const chord = chords.get(writeFrets(frets));
    if (chord !== undefined) return chord === `${type} ${inversion}` ? 'drop' : 'forbidden';
    if (!looksOf(type, inversion, frets).some(look => looks.has(look))) return undefined;
    return usualRank === undefined ? 'forbidden' : 'alike';
  };
}
