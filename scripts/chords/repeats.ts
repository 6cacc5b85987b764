import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { diagramsOf } from './voicing_diagrams';
import { writeFrets } from './write_table';

/**
 * Returns a function that compares a CAGED voicing with the triad and drop voicings of the library. Its results are:
 *
 * - `undefined`: the CAGED voicing isn't a duplicate.
 * - `'drop'`: allowed duplicate, because the other voicing is a drop voicing of the same chord.
 * - `'alike'`: allowed duplicate, because the CAGED voicing is a common grip. The frets of the two voicings differ, but
 *   their diagrams look the same in at least one key.
 * - `'forbidden'`: any other duplicate. The library must not contain the CAGED voicing.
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
