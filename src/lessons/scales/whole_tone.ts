/*
 * Defines the lesson about the whole-tone scale: its chapters, the recap and the quizzes. The
 * chapters go from the formula and its use over dominant chords to patterns on one string, on
 * neighbouring strings, with three notes per string, in positions and on the whole neck. Nearly
 * all blocks are built from the one `wholeTone` constant, while `altered` and `dom7` serve as
 * comparisons.
 */
import { row } from '../../blocks/diagram_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { DominantChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale, MelodicMinorScale, WholeToneScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import {
  adjacentStrings,
  ePosition,
  fullFretboard,
  furtherPositions,
  onAdjacentStrings,
  singleString,
} from './scale_chapters';
import { withIntervals } from './scale_formulas';
import { compared, pattern } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, perString, wholeNeck } from './scale_strips';

const { wholeTone } = WholeToneScale;
const { altered, melodicMinor } = MelodicMinorScale;
const { dom7 } = DominantChordType;
/**
 * Highest notes of the string patterns. On the low E string the root A is at fret 5, so a pattern
 * up to the octave ends at fret 17.
 */
const { octave, maj10 } = ChordInterval;

/**
 * Shows other names for the notes while keeping the label of the whole-tone scale. The two
 * formulas below name the same six pitches: 2 and 9, ♯4 and ♯11, and ♯5 and ♭13 are equal apart
 * from the octave.
 */
const spelled = (formula: string) =>
  withIntervals(ChordInterval.formula(formula), { label: t => wholeTone.str(t) });

/**
 * The `perString` patterns work because each string starts six semitones, or three whole steps,
 * above the string below it. [5, 7, 9] on the low E string becomes [6, 8, 10] on the A string and
 * [11, 13, 15] on the high E string. The second pattern begins at fret 9, where the first one ends
 * on the low E string. The quizzes are spread last, so a property of theirs would replace one of
 * the same name above.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'basicAnalysis',
      t => t.lessonScaleWholeToneBasicAnalysisTitle,
      rootToggle,
      p(t => t.lessonScaleWholeToneBasicAnalysisIntro),
      spelled('R 2 3 ♯4 ♯5 ♭7'),
      scaleDrone(wholeTone),
      p(t => t.lessonScaleWholeToneBasicAnalysisModes),
      p(t => t.lessonScaleWholeToneBasicAnalysisLimitedUse),
    ),
    chapter(
      'purpose',
      t => t.lessonScaleWholeTonePurposeTitle,
      rootToggle,
      p(t => t.lessonScaleWholeToneBasicAnalysisPurpose),
      p(t => t.lessonScaleWholeTonePurposeFormula),
      withIntervals(wholeTone),
      p(t => t.lessonScaleWholeTonePurposeIntervals),
      spelled('R 9 3 ♯11 ♭13 ♭7'),
      gap(),
      p(t => t.lessonScaleWholeTonePurposeSimplifiedAltered),
      withIntervals(altered),
    ),
    singleString(
      p(t => t.lessonScaleSingleStringIntro),
      withIntervals(wholeTone),
      alongStrings(wholeTone, { E: octave }),
      p(t => t.lessonScaleWholeToneSingleStringChordTones),
    ),
    adjacentStrings(
      ...onAdjacentStrings(wholeTone, { B: maj10 }),
      p(t => t.lessonScaleWholeToneAdjacentStringsEasiestPattern),
    ),
    chapter(
      '3nps',
      t => t.enumThreeNPS,
      rootToggle,
      p(t => t.lessonScaleWholeTone3NPSIntro),
      perString(wholeTone, [5, 7, 9]),
      p(t => t.lessonScaleWholeTone3NPSShift),
      perString(wholeTone, [9, 11, 13]),
    ),
    ePosition(
      p(t => t.lessonScaleAlteredEPositionIntro),
      compared(wholeTone, 'E', dom7),
      p(t => t.lessonScaleWholeToneEPositionPatterns),
      row([pattern(wholeTone, 'E'), pattern(wholeTone, 'C')]),
    ),
    ...furtherPositions(wholeTone, dom7),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(wholeTone),
      p(t => t.lessonScaleAlteredFullFretboardComparison),
      wholeNeck(dom7),
    ),
  ],
  recap: scaleRecap([wholeTone]),
  ...scaleQuizzes(wholeTone, {
    isSymmetric: true,
    soundsLike: [DiatonicScale.mixolydian, altered, melodicMinor, wholeTone],
  }),
};
