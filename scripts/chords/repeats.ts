import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { diagramsOf } from './voicing_diagrams';
import { writeFrets } from './write_table';

/**
 * Returns a function that checks whether a CAGED voicing repeats a triad, drop voicing or other regular voicing:
 *
 * - "drop": a drop voicing of the same chord has the same frets
 * - "alike": the CAGED voicing is a common grip, and has the same diagram as a regular voicing in some keys
 * - "forbidden": any other repetition
 * - undefined: no repetition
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
