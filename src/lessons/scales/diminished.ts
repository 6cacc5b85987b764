/*
 * Assembles the lesson on the two eight-note diminished scales, treating them as a pair for most
 * of its length. The first two chapters introduce the scales one at a time, and the fretboard
 * chapters then set fully diminished against dominant diminished. Chapters, recap and quizzes are
 * built once when the module loads, while the texts are passed as functions of the translations
 * and read later. Each scale gets its own quiz set, and the lesson's three quizzes draw from both
 * sets.
 */
import { type Box, box } from '../../blocks/block';
import { row } from '../../blocks/diagram_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { oneOf, pick } from '../../quizzes/draw';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiminishedScale, MelodicMinorScale, WholeToneScale } from '../../theory/scales/scale_type';
import { seededRandomInteger } from '../../utils/random';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import {
  adjacentStrings,
  aPosition,
  cPosition,
  dPosition,
  ePosition,
  fullFretboard,
  gPosition,
  singleString,
  titleOf,
} from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { compared, nextPosition, pattern } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, perString, wholeNeck } from './scale_strips';

const { fullyDiminished, dominantDiminished } = DiminishedScale;
const { wholeTone } = WholeToneScale;
/**
 * The altered scale (0 1 3 4 6 8 10 in semitones) opens like dominant diminished (0 1 3 4 6) and
 * ends like whole tone (4 6 8 10). That overlap is why the dominant chapter stacks whole tone and
 * altered, and why both are offered as similar sounds in the quizzes.
 */
const { altered } = MelodicMinorScale;
/**
 * These intervals belong to the fret twelve above the root. From a root on E, the A string is 5
 * semitones higher, so its twelfth fret up is 17 - 5 = 12, a p11. From a root on G, the B string
 * is 4 higher, so 16 - 4 = 12, a maj10. A string gets its interval only if the scale has that
 * note: fully diminished has a 4 but no 3, dominant diminished a 3 but no 4, and the missing one
 * is passed as undefined.
 */
const { octave, p11, maj10 } = ChordInterval;

/**
 * Writes a scale with a hand-picked spelling instead of the intervals that withIntervals takes
 * from the scale itself. The formula string holds only intervals, so the label has to come from
 * the scale. Eight notes need one degree number twice, such as ♭6 and 6 in the first formula.
 */
const spelled = (scale: DiminishedScale, formula: string) =>
  withIntervals(ChordInterval.formula(formula), { label: t => scale.str(t) });

/**
 * Merges two boxes into one by taking only their blocks, fully diminished first. Other settings of
 * the two boxes are not carried over.
 */
const pair = (fully: Box, dominant: Box) =>
  box({ size: 'medium', padding: 24, gap: 24 }, ...fully.blocks, ...dominant.blocks);

const quizzes = [fullyDiminished, dominantDiminished].map(scale =>
  scaleQuizzes(scale, {
    isSymmetric: true,
    soundsLike: [altered, wholeTone, fullyDiminished, dominantDiminished],
  }),
);

/**
 * Both scales repeat every three semitones: 0 2 3 5 6 8 9 11 moved up by 3 is the same set. The E
 * position row therefore starts its patterns at frets 3, 6 and 9, and the 4nps numbers return from
 * 4 5 7 8 to 7 8 10 11. With the root at 5, 4 5 7 8 reads 7 R 2 ♭3, and 5 6 8 9 in the other scale
 * reads R ♭2 ♭3 3.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'fullyDiminishedScale',
      titleOf(fullyDiminished),
      rootToggle,
      p(t => t.lessonScaleDiminishedIntro),
      scaleDrone(fullyDiminished),
      spelled(fullyDiminished, 'R 2 ♭3 4 ♭5 ♭6 6 7'),
      p(t => t.lessonScaleDiminishedAlternativeIntervals),
      withIntervals(fullyDiminished),
      p(t => t.lessonScaleDiminishedFullyDiminished),
    ),
    chapter(
      'dominantDiminishedScale',
      titleOf(dominantDiminished),
      rootToggle,
      p(t => t.lessonScaleDiminishedSymmetry),
      scaleDrone(dominantDiminished),
      spelled(dominantDiminished, 'R ♭2 ♭3 3 ♯4 5 6 ♭7'),
      p(t => t.lessonScaleDiminishedDominant),
      withIntervals(dominantDiminished),
      gap(),
      p(t => t.lessonScaleDiminishedReminder),
      stacked(withIntervals(wholeTone), withIntervals(altered)),
    ),
    singleString(
      p(t => t.lessonScaleDiminishedSingleString),
      pair(alongStrings(fullyDiminished, { E: octave }), alongStrings(dominantDiminished, { E: octave })),
      p(t => t.lessonScaleDiminishedSingleStringDifficulty),
    ),
    adjacentStrings(
      p(t => t.lessonScaleDiminishedAdjacentStrings),
      pair(
        alongStrings(fullyDiminished, { E: octave, A: p11 }),
        alongStrings(dominantDiminished, { E: octave, A: undefined }),
      ),
      p(t => t.lessonScaleDiminishedAdjacentStringsGB),
      pair(
        alongStrings(fullyDiminished, { G: octave, B: undefined }),
        alongStrings(dominantDiminished, { G: octave, B: maj10 }),
      ),
    ),
    chapter(
      '4nps',
      t => t.enumFourNPS,
      rootToggle,
      p(t => t.lessonScaleDiminished4NPS),
      perString(fullyDiminished, [4, 5, 7, 8]),
      p(t => t.lessonScaleDiminished4NPSShift),
      perString(dominantDiminished, [5, 6, 8, 9]),
      p(t => t.lessonScaleDiminished4NPSShiftPattern),
      perString(fullyDiminished, [7, 8, 10, 11]),
    ),
    ePosition(
      p(t => t.lessonScaleDiminishedEPosition),
      compared(fullyDiminished, 'E', dominantDiminished),
      p(t => t.lessonScaleDiminishedEPositionPatterns),
      row([
        pattern(fullyDiminished, 'E', { length: 7, startFret: 3 }),
        pattern(fullyDiminished, 'D', { length: 7, startFret: 6 }),
        pattern(fullyDiminished, 'C', { length: 7, startFret: 9 }),
      ]),
    ),
    dPosition(nextPosition('D'), compared(fullyDiminished, 'D', dominantDiminished)),
    cPosition(nextPosition('C'), compared(fullyDiminished, 'C', dominantDiminished)),
    aPosition(nextPosition('A'), compared(fullyDiminished, 'A', dominantDiminished)),
    gPosition(nextPosition('G'), compared(fullyDiminished, 'G', dominantDiminished)),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(fullyDiminished),
      p(t => t.lessonScaleDiminishedFullFretboardDominant),
      wholeNeck(dominantDiminished),
    ),
  ],
  recap: scaleRecap([fullyDiminished, dominantDiminished]),
  theoryQuiz: oneOf(...quizzes.map(({ theoryQuiz }) => theoryQuiz)),
  // The same seed selects one of the two scales and creates the question about the scale.
  visualQuiz: (seed, difficulty) => pick(quizzes, seededRandomInteger(seed)).visualQuiz(seed, difficulty),
  audioQuiz: oneOf(...quizzes.map(({ audioQuiz }) => audioQuiz)),
};
