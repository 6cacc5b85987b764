/*
 * Assembles the lesson on ninth chords. It extends a major triad step by step to maj7 and maj9,
 * then compares the three ninth chords and gives each a CAGED chapter.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { typesWithNinth } from './types_with_ninth';
import { voicingQuizzes } from './voicing_quizzes';

const { maj, maj7, maj9 } = MajorChordType;
const { min7, min9 } = MinorChordType;
const { dom7, dom9 } = DominantChordType;
const { intervals: hint } = DiagramHint;

/**
 * Shared by the comparison of formulas, the recap, the formula quiz and the voicing quizzes. A
 * type added here shows up in these four places, but its CAGED chapter has to be added to
 * `content` separately.
 */
const ninths = [maj9, min9, dom9];

/**
 * chordRecap takes a list of lists, so the ninths go in as one group of three. The voicing quizzes
 * also get maj7, min7 and dom7, which differ from the ninths by one note: Cmaj7 is C, E, G, B, and
 * Cmaj9 adds D. Learners thus have to listen and look for the ninth itself.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'extendedChords',
      t => t.lessonNinthChordsExtendedChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonNinthChordsExtendedChordsParagraph1),
      chordFormulas([maj, maj7], { hint }),
      p(t => t.lessonNinthChordsExtendedChordsParagraph2),
      p(t => t.lessonNinthChordsExtendedChordsParagraph3),
      p(t => t.lessonNinthChordsExtendedChordsParagraph4),
      chordFormulas([maj9], { hint }),
    ),
    chapter(
      'ninthChords',
      t => t.lessonNinthChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonNinthChordsNinthChordsParagraph1),
      p(t => t.lessonNinthChordsNinthChordsParagraph2),
      chordFormulas(ninths, { hint }),
      p(t => t.lessonNinthChordsNinthChordsParagraph3),
    ),
    chordChapterCAGED(maj9, {
      intro: t => t.lessonNinthChordsMajorNinthChordsParagraph1,
      introBonus: [
        t => t.lessonNinthChordsMajorNinthChordsParagraph2,
        t => t.lessonNinthChordsMajorNinthChordsParagraph3,
      ],
      extras: [p(t => t.lessonNinthChordsMajorNinthChordsParagraph4)],
    }),
    chordChapterCAGED(min9, {
      intro: t => t.lessonNinthChordsMinorNinthChordsParagraph1,
      extras: [p(t => t.lessonNinthChordsMinorNinthChordsParagraph2)],
    }),
    chordChapterCAGED(dom9, {
      intro: t => t.lessonNinthChordsDominantNinthChordsParagraph1,
      extras: [p(t => t.lessonNinthChordsDominantNinthChordsParagraph2)],
    }),
  ],
  recap: chordRecap([ninths]),
  theoryQuiz: chordFormulaChoices(typesWithNinth, ninths),
  ...voicingQuizzes(quizCAGEDVoicings([maj7, min7, dom7, ...ninths])),
};
