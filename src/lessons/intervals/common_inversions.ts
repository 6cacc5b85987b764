/*
 * Builds one lesson as a plain data object: chapters made of text, formula, sound and diagram
 * blocks, followed by a recap and the quizzes. Lesson texts are passed as callbacks that pick a
 * string from the texts they receive, so the wording is chosen when a block is shown with a set of
 * texts. Two general chapters come first, then the intervals with their upper note as the root,
 * where the fifth and both thirds get a second chapter for the form that is an octave wider.
 */
import { row } from '../../blocks/diagram_blocks';
import { formulas, intervalFormula } from '../../blocks/formula_blocks';
import { bullets, p, subtitle } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import {
  intervalDiagram,
  invertedDrone,
  invertedFormula,
  movableShapes,
  titledShapes,
} from './interval_blocks';
import { inverted, invertedWithOctave } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';
import { invertedIntervalChoices } from './inverted_interval_choices';

/**
 * The fourth is here as the counterpart of the inverted fifth, not as a topic of its own. '12 12 x
 * x x x' is E below the root A, and '5 5 x x x x' is the root A below D: both lie on the same fret
 * of neighbouring strings, five semitones apart. The wider pair '12 x x 14 x x' and '5 x x 7 x x'
 * matches in the same way, with 17 semitones each. Change such shapes in pairs, or the comparison
 * is lost.
 */
const { root, min3, maj3, p4, p5, octave } = ChordInterval;
/**
 * Renamed so that it can be passed as a shorthand property. The fret strings below are written out
 * for the key of A and don't follow this constant: in '9 12 x x x x', fret 12 of the second string
 * is the A, and fret 9 of the lowest string is the C♯ below it.
 */
const { a: rootKey } = MusicNote;
/**
 * The two formulas of a pair take the same hint, so that they differ only in the direction of the
 * interval.
 */
const { notes, intervals } = DiagramHint;

/**
 * In titledShapes, the first shape supplies the title, so its position in the argument list
 * matters. In the recap, each row is an interval followed by three shapes that have A as their
 * higher note. There, startFret is the lowest fret in use, and length is one more than the number
 * of frets spanned: frets 7 to 14 are 8 frets, which gives 9. Check both numbers when a shape
 * changes. The octave is in the quizzes but has no recap row.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'intervalInversions',
      t => t.lessonCommonIntervalsInversionsIntervalInversions,
      rootToggle,
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions1),
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions2),
      bullets(
        t => t.lessonCommonIntervalsInversionsIntervalInversionsBullet1,
        t => t.lessonCommonIntervalsInversionsIntervalInversionsBullet2,
      ),
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions3),
      formulas(
        intervalFormula(p5, { rootKey, hint: notes }),
        intervalFormula(p5, { rootKey, hint: notes, inverted: true }),
      ),
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions4),
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions5),
      p(t => t.lessonCommonIntervalsInversionsIntervalInversions6),
    ),
    chapter(
      'inversionRules',
      t => t.lessonCommonIntervalsInversionsInversionRules,
      rootToggle,
      p(t => t.lessonCommonIntervalsInversionsInversionRules1),
      formulas(
        intervalFormula(root, { rootKey, hint: intervals }),
        intervalFormula(root, { rootKey, hint: intervals, inverted: true, reversed: true }),
      ),
      p(t => t.lessonCommonIntervalsInversionsInversionRules2),
      subtitle(t => t.lessonCommonIntervalsInversionsInversionRules3),
      bullets(
        t => t.lessonCommonIntervalsInversionsInversionRules4,
        t => t.lessonCommonIntervalsInversionsInversionRules5,
      ),
      subtitle(t => t.lessonCommonIntervalsInversionsInversionRules6),
      bullets(
        t => t.lessonCommonIntervalsInversionsInversionRules7,
        t => t.lessonCommonIntervalsInversionsInversionRules8,
        t => t.lessonCommonIntervalsInversionsInversionRules9,
      ),
    ),
    inverted(
      'invertedOctave',
      octave,
      p(t => t.lessonCommonIntervalsInversionsInvertedOctave1),
      p(t => t.lessonCommonIntervalsInversionsInvertedOctave2),
      invertedDrone(octave),
      // Labels both notes "R". With `octave` instead of `root`, the higher note would be labelled "8".
      movableShapes(root, { startFret: 2, length: 7 }, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'),
    ),
    inverted(
      'invertedFifth',
      p5,
      p(t => t.lessonCommonIntervalsInversionsInvertedFifth1),
      invertedFormula(p5),
      invertedDrone(p5),
      titledShapes(p5, '12 12 x x x x', 'x x x 9 10 x'),
      p(t => t.lessonCommonIntervalsInversionsInvertedFifth3),
      p(t => t.lessonCommonIntervalsInversionsInvertedFifth4),
      row([intervalDiagram(p4, '5 5 x x x x'), intervalDiagram(p4, 'x x x 2 3 x')], { expanded: false }),
    ),
    invertedWithOctave(
      'invertedFifthOctave',
      p5,
      p(t => t.lessonCommonIntervalsInversionsInvertedFifthOctave1),
      titledShapes(p5, '12 x x 14 x x', 'x 7 x x 10 x'),
      p(t => t.lessonCommonIntervalsInversionsInvertedFifthOctave3),
      row([intervalDiagram(p4, '5 x x 7 x x'), intervalDiagram(p4, 'x 12 x x 15 x')], { expanded: false }),
    ),
    inverted(
      'invertedMajorThird',
      maj3,
      p(t => t.lessonCommonIntervalsInversionsInvertedMajorThird1),
      invertedFormula(maj3),
      invertedDrone(maj3),
      titledShapes(maj3, '9 12 x x x x', 'x x x 6 10 x'),
      titledShapes(maj3, '9 x 7 x x x', 'x x 11 x 10 x'),
    ),
    invertedWithOctave(
      'invertedMajorThirdOctave',
      maj3,
      p(t => t.lessonCommonIntervalsInversionsInvertedMajorThirdOctave1),
      p(t => t.lessonCommonIntervalsInversionsInvertedMajorThirdOctave2),
      titledShapes(maj3, '9 x x x 10 x'),
    ),
    inverted(
      'invertedMinorThird',
      min3,
      p(t => t.lessonCommonIntervalsInversionsInvertedMinorThird1),
      invertedFormula(min3),
      invertedDrone(min3),
      p(t => t.lessonCommonIntervalsInversionsInvertedMinorThird2),
      titledShapes(min3, '8 12 x x x x', 'x x x 5 10 x'),
      titledShapes(min3, '8 x 7 x x x', 'x x 10 x 10 x'),
    ),
    invertedWithOctave(
      'invertedMinorThirdOctave',
      min3,
      p(t => t.lessonCommonIntervalsInversionsInvertedMinorThirdOctave1),
      titledShapes(min3, '8 x x x 10 x'),
    ),
  ],
  recap: intervalRecap({
    below: {
      startFret: 7,
      length: 9,
      shapes: [
        [p5, '12 12 x x x x', '12 x x 14 x x', '12 x x x 10 x'],
        [maj3, '9 12 x x x x', '9 x 7 x x x', '9 x x x 10 x'],
        [min3, '8 12 x x x x', '8 x 7 x x x', '8 x x x 10 x'],
      ],
    },
  }),
  theoryQuiz: invertedIntervalChoices,
  ...intervalQuizzes([octave, p5, maj3, min3], { below: true }),
};
