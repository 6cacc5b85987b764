/** Writes the table of the chord library in the notation that chord_notation.ts reads. */
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { ChordFrets } from '../../src/theory/neck/frets';

/**
 * Chords are grouped by type and voicing type, so those of one section needn't be adjacent in the
 * input. Sections follow the first appearance of their heading, entries the order of the chords.
 */
export function writeChordTable(chords: readonly ChordVariant[]): string {
  const sections = new Map<string, string[]>();
  for (const chord of chords) {
    const { memberName: type } = chord.subChordType as unknown as { memberName: string };
    const heading = `${type} ${chord.voicingType.memberName}`;
    sections.set(heading, [...(sections.get(heading) ?? []), writeEntry(chord)]);
  }
  return [...sections].map(([heading, entries]) => [heading, ...entries].join('\n')).join('\n\n');
}

function writeEntry({ position, inversion, voicings }: ChordVariant): string {
  const letter = position.memberName.charAt(0).toUpperCase();
  // Only an inversion with an index other than 0 is written: position letter C gives "C x 3 2 0 1
  // 0" at index 0, but "C/1 ..." at index 1.
  const bass = inversion.index === 0 ? '' : `/${inversion.index}`;
  return `${letter}${bass} ${voicings.map(({ frets }) => writeFrets(frets)).join(', ')}`;
}

/**
 * Only a null or undefined fret becomes "x"; the open string 0 stays "0".
 */
export function writeFrets(frets: ChordFrets): string {
  return frets.map(fret => fret ?? 'x').join(' ');
}
