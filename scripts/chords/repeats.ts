import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { diagramsOf } from './voicing_diagrams';
import { writeFrets } from './write_table';

/**
 * Returns a function that compares a CAGED voicing with the library's triads and drop voicings:
 *
 * - "drop": a drop voicing of the same chord has the same frets. The CAGED voicing is allowed.
 * - "alike": another voicing has the same diagram in some keys. The CAGED voicing is allowed, because it is common.
 * - "forbidden": the CAGED voicing must not be added, because it would be a duplicate.
 * - undefined: no other voicing has the same diagram.
 */
export function repeatFinder(
  regular: readonly ChordVariant[],
): (candidate: Candidate) => 'drop' | 'alike' | 'forbidden' | undefined {
  const chords = new Map<string, string>();
  const diagrams = new Set<string>();
  for (const { voicingType, subChordType, inversion, voicings } of regular) {
    const isDrop = voicingType.memberName.startsWith('drop');
    for (const { frets } of voicings) {
      chords.set(writeFrets(frets), isDrop ? `${subChordType} ${inversion}` : '');
      for (const diagram of diagramsOf(subChordType, inversion, frets)) diagrams.add(diagram);
    }
  }
  return ({ entry: { type, inversion }, frets, usualRank }) => {
    const chord = chords.get(writeFrets(frets));
    if (chord !== undefined) return chord === `${type} ${inversion}` ? 'drop' : 'forbidden';
    if (!diagramsOf(type, inversion, frets).some(diagram => diagrams.has(diagram))) return undefined;
    return usualRank === undefined ? 'forbidden' : 'alike';
  };
}
