/** Chapters, recap and quizzes that the lessons about drop voicings have in common. */

import { dropFormula, type Formulas, formulas } from '../../blocks/formula_blocks';
import { gap, p, type Text } from '../../blocks/text_blocks';
import { audioChordHybridChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordHybridChoices } from '../../quizzes/chords/chord_inversion_choices';
import { quizDropVoicings } from '../../quizzes/chords/chord_pools';
import { dropFormulaChoices } from '../../quizzes/chords/drop_formula_choices';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import {
  allToggles,
  chapter,
  type LessonChapter,
  type LessonContent,
  type LessonRecap,
  recap,
} from '../lesson_content';
import { chordGrid } from './chord_blocks';
import { typeSegments } from './chord_recap';

/**
 * Tells which note of a close voicing, counted from the top, is lowered by an octave: C E G B
 * becomes G C E B with 2, and E C G B with 3.
 */
type Drop = 2 | 3;
/**
 * A tuple instead of an array guarantees a first type, which the recap needs for its start.
 */
type TwoTypes = readonly [SubChordType, SubChordType];

/** Formulas that show the order of the notes in each inversion of a drop voicing. */
const dropFormulas = (type: SubChordType, drop: Drop, options: { label?: Text } = {}): Formulas =>
  formulas(
    ...ChordInversion.values.slice(0, 4).map(inversion => dropFormula(type, inversion, drop, options)),
  );

/** Formulas of a close voicing and of its drop voicing, in which one note is an octave lower. */
export const closeAndDropFormulas = (type: SubChordType, inversion: ChordInversion, drop: Drop): Formulas =>
  formulas(
    dropFormula(type, inversion, drop, { undropped: true, label: t => t.enumChordVoicingTypeStandard }),
    dropFormula(type, inversion, drop, {
      // A number other than 2 can only be 3 here, so the second label needs no check.
      label: t => (drop === 2 ? t.enumChordVoicingTypeDrop2 : t.enumChordVoicingTypeDrop3),
    }),
  );

/**
 * The caller supplies the id because the drop number is not part of it: the drop 2 and drop 3
 * lessons both use `major7Formulas`. Without `after`, no paragraph follows the formulas.
 */
export const chapterDropFormulas = (
  id: string,
  type: SubChordType,
  drop: Drop,
  text: Text,
  after?: Text,
): LessonChapter =>
  chapter(
    id,
    texts => texts.pageLessonFormulaType(type),
    ['rootHighlight'],
    p(text),
    dropFormulas(type, drop),
    ...(after ? [p(after)] : []),
  );

interface Choices {
  /**
   * `typeSegments` refers to this field by the name 'type', so the two names have to match.
   */
  type: SubChordType;
  key: MusicNote;
}

/**
 * Starts with the first type in the key of A.
 */
const dropRecap = (types: TwoTypes, drop: Drop): LessonRecap =>
  recap<Choices>({
    start: { type: types[0], key: MusicNote.a },
    toggles: allToggles,
    // Depends on both choices, so the formulas, the button labels and the grid change together.
    // The template gives `drop2` or `drop3`, the same kind of grid that `chordChapterDropGrid`
    // shows.
    blocks: ({ type, key }) => [
      dropFormulas(type, drop, { label: '' }),
      typeSegments(type, types, key),
      gap(16),
      chordGrid(type, key, `drop${drop}`),
    ],
  });

/**
 * The chapters are passed through unchanged, so the caller has to build them with the same drop
 * number.
 */
export function dropLesson(drop: Drop, types: TwoTypes, chapters: readonly LessonChapter[]): LessonContent {
  // The visual and the audio quiz share this pool, while the theory quiz works from the types
  // directly.
  const voicings = quizDropVoicings(types, drop);
  return {
    chapters,
    recap: dropRecap(types, drop),
    theoryQuiz: dropFormulaChoices(types, drop),
    visualQuiz: chordHybridChoices(voicings),
    audioQuiz: audioChordHybridChoices(voicings),
  };
}
