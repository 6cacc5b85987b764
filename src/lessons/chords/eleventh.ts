/*
 * Assembles the lesson on eleventh chords: formulas first, then the problem with the major
 * eleventh and its alternative, then a CAGED chapter for each type in `elevenths`. The same short
 * type lists feed the recap and the quizzes, so that chapters and questions stay on the same
 * chords. Texts are passed as functions of `t`, so none is looked up while the module loads.
 */
import { box } from '../../blocks/block';
import { diagram, row } from '../../blocks/diagram_blocks';
import { chordFormula, chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { allToggles, chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj7, maj9, maj7Sharp11, maj9Sharp11, maj13Sharp11 } = MajorChordType;
const { min7, min9, min11, min13 } = MinorChordType;
const { dom7, dom9, dom11, dom13 } = DominantChordType;
/**
 * Bound to the name of the formula option, so that it can be passed in shorthand as `{ hint }`.
 */
const { intervals: hint } = DiagramHint;

const elevenths = [maj9Sharp11, min11, dom11];
/**
 * maj7Sharp11 is shown as a formula but has no CAGED chapter. It therefore goes into the formula
 * quiz, but not into the recap and the voicing quizzes, which take `elevenths`.
 */
const taught = [maj7Sharp11, ...elevenths];

/** Intervals of the major eleventh chord. The app has no type for this chord, because learners should avoid it. */
const major11: ReadonlySet<ChordInterval> = new Set([...maj9.intervals, ChordInterval.p11]);

/**
 * major11 is a bare set of intervals and not a chord type, so its formula needs a label of its
 * own. Its diagram '5 4 6 7 x x' sounds A, C♯, G♯ and D in standard tuning: the eleventh D lies an
 * octave and a semitone above the third C♯.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'eleventhChords',
      t => t.lessonEleventhChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonEleventhChordsChapterIntro),
      p(t => t.lessonEleventhChordsDefinition),
      box(
        { padding: 16 },
        chordFormula(major11, { hint, label: t => t.enumMajorChordTypeMaj11 }),
        chordFormula(min11, { hint }),
        chordFormula(dom11, { hint }),
      ),
    ),
    chapter(
      'majorEleventhDilemma',
      t => t.lessonEleventhChordsMajorEleventhDilemmaTitle,
      allToggles,
      p(t => t.lessonEleventhChordsMajorEleventhDilemma),
      row([diagram('5 4 6 7 x x', major11, { fretNumbers: false })]),
      p(t => t.lessonEleventhChordsMajorEleventhAlternative),
      chordFormulas([maj7Sharp11, maj9Sharp11], { hint }),
      p(t => t.lessonEleventhChordsMajorEleventhAlternativeNote),
    ),
    chordChapterCAGED(maj9Sharp11, {
      intro: t => t.lessonEleventhChordsMajorSharpEleventhIntro,
      extras: [p(t => t.lessonEleventhChordsMajorSharpEleventhOmit)],
    }),
    chordChapterCAGED(min11, {
      // The extra voicing '5 5 5 5 5 5' sounds A, D, G, C, E and A: root, eleventh, minor seventh,
      // minor third, fifth and root. It does without B, the ninth.
      intro: t => t.lessonEleventhChordsMinorEleventhIntro,
      extras: [
        p(t => t.lessonEleventhChordsMinorEleventhExtraVoicing),
        row([diagram('5 5 5 5 5 5', min11.intervals, { fretNumbers: false })]),
        p(t => t.lessonEleventhChordsMinorEleventhFunFact),
      ],
    }),
    chordChapterCAGED(dom11, {
      intro: t => t.lessonEleventhChordsDominantEleventhIntro,
      extras: [p(t => t.lessonEleventhChordsDominantEleventhSus)],
    }),
  ],
  recap: chordRecap([elevenths]),
  theoryQuiz: chordFormulaChoices(
    [...taught, maj13Sharp11, min13, dom13, MinorMajor7ChordType.minMaj11],
    taught,
  ),
  ...voicingQuizzes(quizCAGEDVoicings([maj7, min7, dom7, maj9, min9, dom9, ...elevenths])),
};
