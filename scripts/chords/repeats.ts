import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { diagramsOf } from './voicing_diagrams';
import { writeFrets } from './write_table';

/**
 * Returns a function that compares a CAGED voicing with the triads, drop voicings and other regular voicings:
 *
 * - "drop": a drop voicing of the same chord has the same frets
 * - "alike": the diagram looks like a regular voicing in some keys, but the CAGED voicing is a common grip
 * - "forbidden": the CAGED voicing must not be used, because it repeats a regular voicing
 * - undefined: no regular voicing is the same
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
