/*
 * Builds the lesson on diminished and augmented intervals as one data object. It first lists each
 * family in full, follows each list with a text chapter on the useful members, and then shows
 * three intervals in use with a drone, chords and scales. The recap and quizzes return to those
 * three, with the augmented second in its compound form. Fret strings are written by hand for the
 * root A and must agree with the interval constant passed beside them.
 */
import { bullets, p } from '../../blocks/text_blocks';
import { audioIntervalChoices } from '../../quizzes/intervals/audio_interval_choices';
import { AlteredChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiminishedScale, MelodicMinorScale, WholeToneScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import { alteredIntervalChoices } from './altered_interval_choices';
import { alteredRow } from './altered_rows';
import { chordsWith, drone, scalesWith } from './interval_blocks';
import { usage } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * The chapter on the augmented second plays aug2 but highlights aug9 in its chords and scales,
 * since the note is named as a ninth there. In 'x 12 11 12 13 x' the C on fret 13 is 15 semitones
 * above the A on fret 12, which is 3 plus an octave. The dim5 interval is used by the audio quiz
 * alone.
 */
const { dim5, dim7, aug2, aug5, aug9 } = ChordInterval;
/**
 * The chord type dim7 is written out in full below, because the bare name is already the interval.
 * In its shape 'x 12 13 11 13 x', the highlighted note is on fret 11, 9 semitones above the root.
 */
const { aug, dom7Sharp5, dom7Sharp5Sharp9, dom7Sharp9, dom13Sharp9, dom7Flat5Sharp9 } = AlteredChordType;
/**
 * Serves two chapters, since this scale contains both the augmented ninth and the augmented fifth.
 * Only the highlighted interval differs between its diagrams.
 */
const { altered } = MelodicMinorScale;
/**
 * The fully diminished scale also appears twice: it has notes both 8 and 9 semitones above its
 * root, so it can illustrate aug5 as well as dim7.
 */
const { fullyDiminished, dominantDiminished } = DiminishedScale;

/**
 * The chapters that hold only text get an empty list instead of rootToggle, as they have no block
 * that shows a root. In the recap, the shapes under "above" start from the A on fret 5 of the
 * lowest string, and those under "below" have A as their higher note: in 'x 9,12 x x x x' the dim7
 * is 3 semitones under the root, which is 12 - 9. The customShapes of dim7 repeat its "above" row,
 * so change the two together. Rows of chords or scales expand only when they have more than two
 * diagrams.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'diminishedIntervals',
      t => t.lessonDiminishedAugmentedIntervalsDiminishedIntervalsTitle,
      rootToggle,
      p(t => t.lessonDiminishedAugmentedIntervalsDiminishedIntervalsIntro),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsDiminishedSecond,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedThird,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedFourth,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedFifth,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedSixth,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedSeventh,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedOctave,
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsDiminishedIntervalsOrder),
      alteredRow('diminished'),
    ),
    chapter(
      'usefulDiminishedIntervals',
      t => t.lessonDiminishedAugmentedIntervalsUsefulDiminishedIntervalsTitle,
      [],
      p(t => t.lessonDiminishedAugmentedIntervalsUsefulDiminishedIntervalsIntro),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsDiminishedDoubleFlat2,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedDoubleFlat3,
        t => t.lessonDiminishedAugmentedIntervalsDiminished468,
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsUsefulDiminishedIntervalsSummary),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsDiminishedFifthSummary,
        t => t.lessonDiminishedAugmentedIntervalsDiminishedSeventhSummary,
      ),
    ),
    chapter(
      'augmentedIntervals',
      t => t.lessonDiminishedAugmentedIntervalsAugmentedIntervalsTitle,
      rootToggle,
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedIntervalsIntro),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsAugmentedSecond,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedThird,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedFourth,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedFifth,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedSixth,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedSeventh,
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedIntervalsOrder),
      alteredRow('augmented'),
    ),
    chapter(
      'usefulAugmentedIntervals',
      t => t.lessonDiminishedAugmentedIntervalsUsefulAugmentedIntervalsTitle,
      [],
      p(t => t.lessonDiminishedAugmentedIntervalsUsefulAugmentedIntervalsIntro),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsAugmented7,
        t => t.lessonDiminishedAugmentedIntervalsAugmented36,
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsUsefulAugmentedIntervalsSummary),
      bullets(
        t => t.lessonDiminishedAugmentedIntervalsAugmentedSecondSummary,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedFourthSummary,
        t => t.lessonDiminishedAugmentedIntervalsAugmentedFifthSummary,
      ),
    ),
    usage(
      'diminishedSeventhUsage',
      dim7,
      p(t => t.lessonDiminishedAugmentedIntervalsDiminishedSeventhUsageIntro),
      drone(dim7),
      p(t => t.lessonDiminishedAugmentedIntervalsDiminishedSeventhChord),
      chordsWith(dim7, [AlteredChordType.dim7, 'x 12 13 11 13 x']),
      p(t => t.lessonDiminishedAugmentedIntervalsDiminishedSeventhScale),
      scalesWith(dim7, [fullyDiminished]),
    ),
    usage(
      'augmentedSecondUsage',
      aug2,
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedSecondUsageIntro),
      drone(aug2),
      chordsWith(
        aug9,
        [dom7Sharp9, 'x 12 11 12 13 x'],
        [dom13Sharp9, 'x 12 11 12 13 14'],
        [dom7Flat5Sharp9, 'x 12 11 12 13 11'],
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedSecondUsageScales),
      scalesWith(aug9, [altered, dominantDiminished]),
    ),
    usage(
      'augmentedFifthUsage',
      aug5,
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedFifthUsageIntro),
      drone(aug5),
      chordsWith(
        aug5,
        [aug, 'x 0 3 2 2 x'],
        [dom7Sharp5, 'x 0 3 0 2 1'],
        [dom7Sharp5Sharp9, 'x 12 11 12 13 13'],
      ),
      p(t => t.lessonDiminishedAugmentedIntervalsAugmentedFifthUsageScales),
      scalesWith(aug5, [altered, WholeToneScale.wholeTone, fullyDiminished]),
    ),
  ],
  recap: intervalRecap({
    playInAnyKey: true,
    above: {
      startFret: 3,
      length: 8,
      shapes: [
        [dim7, '5 9 x x x x', '5 x 4 x x x', '5 x x x 7 x'],
        [aug9, '5,8 x x x x x', '5 3 x x x x', '5 x x 5 x x'],
        [aug5, '5 8 x x x x', '5 x 3 x x x', '5 x x x 6 x'],
      ],
    },
    below: {
      startFret: 7,
      length: 7,
      shapes: [
        [dim7, 'x 9,12 x x x x', 'x 9 7 x x x', 'x 9 x x 10 x'],
        [aug9, '8 12 x x x x', '8 x 7 x x x', '8 x x x 10 x'],
        [aug5, 'x 8,12 x x x x', 'x 8 7 x x x', 'x 8 x x 10 x'],
      ],
    },
  }),
  theoryQuiz: alteredIntervalChoices,
  ...intervalQuizzes([aug9, aug5, dim7], {
    below: true,
    customShapes: [[dim7, '5 9 x x x x', '5 x 4 x x x', '5 x x x 7 x']],
  }),
  audioQuiz: audioIntervalChoices([aug9, aug5, dim5, dim7]),
};
