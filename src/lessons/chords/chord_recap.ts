import { segments } from '../../blocks/control_blocks';
import { chordFormula } from '../../blocks/formula_blocks';
import { gap } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, type SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, type LessonRecap, recap } from '../lesson_content';
import { chordPositions } from './chord_blocks';
import { formulaLength } from './formula_length';

interface Choices {
  type: SubChordType;
  inversion: ChordInversion;
  key: MusicNote;
}

/** Recap that shows chords in their CAGED positions in any key. Each of the `groups` is a row of buttons. */
export const chordRecap = (
  groups: readonly (readonly SubChordType[])[],
  { inversions = [] }: { inversions?: readonly ChordInversion[] } = {},
): LessonRecap =>
  recap<Choices>({
    start: {
      type: groups[0]?.[0] ?? MajorChordType.maj,
      inversion: ChordInversion.root,
      key: MusicNote.a,
    },
    toggles: allToggles,
    blocks: ({ type, inversion, key }) => [
      ...groups.flatMap((group, index) => [...(index > 0 ? [gap(8)] : []), typeSegments(type, group, key)]),
      ...(inversions.length > 0
        ? [
            gap(16),
            segments(
              'inversion',
              inversion,
              inversions.map(inversion => [inversion, t => inversion.subtitle(t, key)] as const),
            ),
          ]
        : []),
      chordFormula(type, {
        rootKey: key,
        inversion,
        padding: 24,
        label: '',
        ...(inversions.length === 0 && { length: formulaLength(type, groups.flat()) }),
      }),
      chordPositions(type, key, inversion),
    ],
  });

/** Row of buttons that select a type of chord, such as "Amaj7", "Amin7" and "A7" in the key of A. */
export const typeSegments = (type: SubChordType, types: readonly SubChordType[], key: MusicNote) =>
  segments(
    'type',
    type,
    types.map(type => [type, t => type.subtitle(t, key)] as const),
  );
