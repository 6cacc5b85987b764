/*
 * Builds the content of a lesson on four types of seventh chords, moving from formulas to
 * fretboard voicings to quizzes. After an opening chapter on plain triads, each seventh chord gets
 * a formula chapter that pairs it with its triad, followed by a CAGED chapter with its voicings. A
 * closing chapter puts the formulas side by side. The recap and the quizzes draw on overlapping
 * but different sets of these types.
 */
import { live } from '../../blocks/block';
import { keySlider } from '../../blocks/control_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { p, sums } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGED, chordChapterFormula } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj, maj6, maj7 } = MajorChordType;
const { min, min6, min7 } = MinorChordType;
const { dom7 } = DominantChordType;
const { minMaj7 } = MinorMajor7ChordType;
/**
 * The rename lets the calls below pass { hint } in shorthand. The callback of live in the last
 * chapter destructures a hint of its own that hides this constant: the key slider appears when
 * that value is DiagramHint.notes, and an empty list leaves it out otherwise.
 */
const { intervals: hint } = DiagramHint;

/**
 * Feeds the formula overview, the recap, the theory quiz and the voicing quizzes, so a type added
 * here reaches all of them, while its chapters must be added by hand. minMaj7 stays outside the
 * list: it has chapters and is in the overview and the theory quiz, but not in the recap or the
 * voicing quizzes.
 */
const sevenths = [maj7, min7, dom7];

export const content: LessonContent = {
  chapters: [
    chapter(
      'seventhChords',
      t => t.lessonBasicSeventhChordsSeventhChords,
      ['rootHighlight'],
      p(t => t.lessonBasicSeventhChordsByNow),
      p(t => t.lessonBasicSeventhChordsAsReminder),
      chordFormulas([maj, min], { hint }),
      p(t => t.lessonBasicSeventhChordsThreeNotes),
      p(t => t.lessonBasicSeventhChordsDeriveFrom),
    ),
    chordChapterFormula(
      [maj, maj7],
      t => t.lessonBasicSeventhChordsFirstOne,
      t => t.lessonBasicSeventhChordsMaj7,
    ),
    chordChapterCAGED(maj7, {
      intro: t => t.lessonBasicSeventhChordsMaj7Voic,
      introBonus: [t => t.lessonBasicSeventhChordsClassify],
      specifyVoicings: true,
    }),
    chordChapterFormula(
      [min, min7],
      t => t.lessonBasicSeventhChordsNextOne,
      t => t.lessonBasicSeventhChordsStillMinor,
    ),
    chordChapterCAGED(min7, { intro: t => t.lessonBasicSeventhChordsMin7, specifyVoicings: true }),
    chordChapterFormula(
      [maj, dom7],
      t => t.lessonBasicSeventhChordsThisTime,
      t => t.lessonBasicSeventhChordsUniqueMix,
    ),
    chordChapterCAGED(dom7, { intro: t => t.lessonBasicSeventhChords7, specifyVoicings: true }),
    chordChapterFormula(
      [min, minMaj7],
      t => t.lessonBasicSeventhChordsClosely,
      t => t.lessonBasicSeventhChordsThisType,
      {
        introBonus: [
          sums(
            ['3 + 7', t => t.lessonBasicSeventhChordsMajor7Chord],
            ['♭3 + ♭7', t => t.lessonBasicSeventhChordsMinor7Chord],
            ['3 + ♭7', t => t.lessonBasicSeventhChordsDominanChord],
            ['♭3 + 7', '?'],
          ),
          p(t => t.lessonBasicSeventhChordsLastPossible),
        ],
      },
    ),
    chordChapterCAGED(minMaj7, {
      intro: t => t.lessonBasicSeventhChordsMinMaj7Voic,
      specifyVoicings: true,
    }),
    chapter(
      'pageLessonFormulas',
      t => t.pageLessonFormulas,
      ['rootHighlight'],
      p(t => t.lessonBasicSeventhChordsAllFormulas),
      chordFormulas([maj, min, ...sevenths, minMaj7], { hint }),
      live((_, { hint }) => (hint === DiagramHint.notes ? [keySlider()] : [])),
    ),
  ],
  recap: chordRecap([sevenths]),
  theoryQuiz: chordFormulaChoices([...sevenths, minMaj7, maj6, min6]),
  ...voicingQuizzes(quizCAGEDVoicings(sevenths)),
};
