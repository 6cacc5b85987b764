/*
 * Builds the content of a lesson on thirteenth chords. It introduces the formulas, treats the
 * variant with a raised eleventh separately, and states which notes may be left out before any
 * voicing chapter appears. That order matters, because a full thirteenth chord has seven different
 * notes (1, 3, 5, 7, 9, 11, 13) and a guitar with six strings cannot sound them all at once.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { p, spacedBullets } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj7, maj9, maj9Sharp11, maj13, maj13Sharp11 } = MajorChordType;
const { min7, min9, min11, min13 } = MinorChordType;
const { dom7, dom9, dom11, dom13, dom13Sus4 } = DominantChordType;
const { dom13Flat9, dom13Sharp9 } = AlteredChordType;
const { intervals: hint } = DiagramHint;

/**
 * Used for both arguments of the theory quiz and for the voicing quizzes. The recap spells out the
 * same four types in two groups, and the chapters name them individually, so a new type must be
 * added there as well.
 */
const thirteenths = [maj13, maj13Sharp11, min13, dom13];

/**
 * The quizzes widen the choice in different ways. The theory quiz adds four other chords with a
 * thirteenth, which makes eight types that differ in details such as the third, the seventh or an
 * altered ninth. The voicing quizzes instead add nine seventh, ninth and eleventh chords, which
 * makes thirteen types.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'thirteenthChords',
      t => t.lessonThirteenthChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonThirteenthChordsChapterIntro),
      p(t => t.lessonThirteenthChordsDefinition),
      chordFormulas([maj13, min13, dom13], { hint }),
      p(t => t.lessonThirteenthChordsOmitEleventh),
    ),
    chapter(
      'thirteenthSharpEleventhChords',
      t => t.lessonThirteenthChordsSharpEleventhTitle,
      ['rootHighlight'],
      p(t => t.lessonThirteenthChordsSharpEleventhIntro),
      chordFormulas([maj13Sharp11], { hint }),
      p(t => t.lessonThirteenthChordsAllIntervals),
      p(t => t.lessonThirteenthChordsLargestChords),
    ),
    chapter(
      'omissionRules',
      t => t.lessonThirteenthChordsOmissionRulesTitle,
      [],
      p(t => t.lessonThirteenthChordsOmissionRulesIntro),
      spacedBullets(
        t => t.lessonThirteenthChordsOmissionRulesRoot,
        t => t.lessonThirteenthChordsOmissionRulesThird,
        t => t.lessonThirteenthChordsOmissionRulesSeventh,
        t => t.lessonThirteenthChordsOmissionRulesLastExtension,
        t => t.lessonThirteenthChordsOmissionRulesOtherExtensions,
        t => t.lessonThirteenthChordsOmissionRulesFifth,
      ),
    ),
    chordChapterCAGED(maj13, {
      intro: t => t.lessonThirteenthChordsMajorIntro,
      extras: [p(t => t.lessonThirteenthChordsMajorMandatory)],
    }),
    chordChapterCAGED(maj13Sharp11, {
      intro: t => t.lessonThirteenthChordsMajorSharpEleventhIntro,
      extras: [p(t => t.lessonThirteenthChordsMajorSharpEleventhRule)],
    }),
    chordChapterCAGED(min13, {
      intro: t => t.lessonThirteenthChordsMinorIntro,
      extras: [p(t => t.lessonThirteenthChordsMinorNoSeventh)],
    }),
    chordChapterCAGED(dom13, {
      intro: t => t.lessonThirteenthChordsDominantIntro,
      extras: [p(t => t.lessonThirteenthChordsDominantClosing)],
    }),
  ],
  recap: chordRecap([
    [maj13, maj13Sharp11],
    [min13, dom13],
  ]),
  theoryQuiz: chordFormulaChoices(
    [...thirteenths, MinorMajor7ChordType.minMaj13, dom13Sus4, dom13Flat9, dom13Sharp9],
    thirteenths,
  ),
  ...voicingQuizzes(
    quizCAGEDVoicings([...[maj7, min7, dom7, maj9, min9, dom9, maj9Sharp11, min11, dom11], ...thirteenths]),
  ),
};
