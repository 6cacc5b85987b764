/*
 * Assembles the lesson on the relatives of the ninth chords: add9 chords first, then 6/9 chords,
 * both in major and minor. The two halves have the same course, a chapter with formulas followed
 * by a CAGED chapter for each of the two types. The 6/9 chapters also set a ninth chord beside the
 * new one, so that the small change in fingering can be seen.
 */
import { row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent } from '../lesson_content';
import { exampleChord } from './chord_blocks';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { typesWithNinth } from './types_with_ninth';
import { voicingQuizzes } from './voicing_quizzes';

const { maj7, maj9, add9, maj69 } = MajorChordType;
const { min7, min9, minAdd9, min69 } = MinorChordType;
const { dom7, dom9 } = DominantChordType;
const { d } = MusicNote;
const { intervals: hint } = DiagramHint;

/**
 * Starts with maj9, min9 and dom9, which have no chapter in this lesson, so that the quizzes mix
 * them with the four new types. The recap does not use this list and names just those four.
 */
const taught = [maj9, min9, dom9, add9, minAdd9, maj69, min69];

export const content: LessonContent = {
  chapters: [
    chapter(
      'addNinthFormulas',
      t => t.lessonNinthChordsVariantsAddNinthFormulasTitle,
      ['rootHighlight'],
      p(t => t.lessonNinthChordsVariantsAddNinthFormulasParagraph1),
      p(t => t.lessonNinthChordsVariantsAddNinthFormulasParagraph2),
      chordFormulas([add9, minAdd9], { hint }),
    ),
    chordChapterCAGED(add9, { intro: t => t.lessonNinthChordsVariantsAddNinthChordsParagraph1 }),
    chordChapterCAGED(minAdd9, {
      intro: t => t.lessonNinthChordsVariantsMinorAddNinthChordsParagraph1,
      introBonus: [t => t.lessonNinthChordsVariantsAddNinthChordsParagraph2],
    }),
    chapter(
      'sixNineFormulas',
      t => t.lessonNinthChordsVariantsSixNineFormulasTitle,
      ['rootHighlight'],
      p(t => t.lessonNinthChordsVariantsSixNineFormulasParagraph1),
      p(t => t.lessonNinthChordsVariantsSixNineFormulasParagraph2),
      chordFormulas([maj69, min69], { hint }),
    ),
    chordChapterCAGED(maj69, {
      // The two diagrams differ on one string: from maj9 to maj69 the G string goes from fret 6 to
      // fret 4, which turns the major seventh C♯ into the sixth B. Both have D as root, so nothing
      // else moves.
      intro: t => t.lessonNinthChordsVariantsSixNineChordsParagraph1,
      introBonus: [t => t.lessonNinthChordsVariantsSixNineChordsParagraph2],
      extras: [
        p(t => t.lessonNinthChordsVariantsSixNineChordsParagraph3),
        row([exampleChord(d, maj9, 'x 5 4 6 5 x'), exampleChord(d, maj69, 'x 5 4 4 5 x')]),
      ],
    }),
    chordChapterCAGED(min69, {
      // The same comparison in minor: the G string goes from fret 5 to fret 4, from the minor
      // seventh C to the major sixth B, while D, F and E stay.
      intro: t => t.lessonNinthChordsVariantsMinorSixNineChordsParagraph1,
      extras: [
        p(t => t.lessonNinthChordsVariantsMinorSixNineChordsParagraph2),
        row([exampleChord(d, min9, 'x 5 3 5 5 x'), exampleChord(d, min69, 'x 5 3 4 5 x')]),
      ],
    }),
  ],
  recap: chordRecap([
    [add9, minAdd9],
    [maj69, min69],
  ]),
  theoryQuiz: chordFormulaChoices(typesWithNinth, taught),
  ...voicingQuizzes(quizCAGEDVoicings([maj7, min7, dom7, ...taught])),
};
