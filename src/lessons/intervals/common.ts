import { formulas } from '../../blocks/formula_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { MajorChordType, MinorChordType, MiscChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale, PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import { chordsWith, drone, formula, scalesWith, titledShapes } from './interval_blocks';
import { basics, briefWithOctave, usage, withOctave } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

const { octave, doubleOctave, p5, maj3, min3 } = ChordInterval;
const { maj, maj7 } = MajorChordType;
const { min, min7 } = MinorChordType;
const { sus4, fifth } = MiscChordType;

export const content: LessonContent = {
  chapters: [
    chapter(
      'priorities',
      t => t.lessonCommonIntervalsPriorities,
      rootToggle,
      p(t => t.lessonCommonIntervalsPrioritiesParagraph1),
      p(t => t.lessonCommonIntervalsPrioritiesParagraph2),
      formulas(...[octave, p5, maj3, min3].map(interval => ({ ...formula(interval), padding: 8 }))),
      p(t => t.lessonCommonIntervalsPrioritiesParagraph3),
    ),
    chapter(
      'feel',
      t => t.lessonCommonIntervalsFeel,
      [],
      p(t => t.lessonCommonIntervalsFeelParagraph1),
      p(t => t.lessonCommonIntervalsFeelParagraph2),
      drone(p5),
      p(t => t.lessonCommonIntervalsFeelParagraph3),
    ),
    basics(
      'octave',
      octave,
      p(t => t.lessonCommonIntervalsOctaveParagraph1),
      formula(octave),
      p(t => t.lessonCommonIntervalsOctaveParagraph1b),
      drone(octave),
      p(t => t.lessonCommonIntervalsOctaveParagraph2),
      p(t => t.lessonCommonIntervalsOctaveParagraph3),
      titledShapes(octave, '5 x 7 x x x', 'x x x 2 x 5'),
      titledShapes(octave, '5 x x 2 x x', 'x x 7 x x 5'),
    ),
    basics(
      'doubleOctave',
      doubleOctave,
      p(t => t.lessonCommonIntervalsDoubleOctaveParagraph1),
      p(t => t.lessonCommonIntervalsDoubleOctaveParagraph2),
      p(t => t.lessonCommonIntervalsDoubleOctaveParagraph3),
      titledShapes(octave, '5 x 7 x x 5'),
    ),
    usage(
      'octaveUsage',
      octave,
      p(t => t.lessonCommonIntervalsOctaveUsagePararaph1),
      gap(),
      {
        ...chordsWith(octave, [maj, '5 7 7 6 5 5'], [min, '5 7 7 5 5 5'], [sus4, '5 7 7 7 5 5']),
        padding: false,
      },
      {
        ...chordsWith(octave, [maj, '5 4 2 2 5 5'], [min, '5 3 2 2 5 5'], [sus4, '5 5 2 2 5 5']),
        padding: false,
      },
      gap(),
      p(t => t.lessonCommonIntervalsOctaveUsagePararaph2),
      p(t => t.lessonCommonIntervalsOctaveUsagePararaph3),
    ),
    basics(
      'fifth',
      p5,
      p(t => t.lessonCommonIntervalsFifthParagraph1),
      formula(p5),
      drone(p5),
      titledShapes(p5, '5 7 x x x x', 'x x x 2 5 x'),
      titledShapes(p5, '5 x 2 x x x', 'x x x 14 x 12'),
    ),
    withOctave(
      'fifthOctave',
      p5,
      p(t => t.lessonCommonIntervalsFifthOctaveParagraph1),
      p(t => t.lessonCommonIntervalsFifthOctaveParagraph2),
      p(t => t.lessonCommonIntervalsFifthOctaveParagraph3),
      titledShapes(p5, '5 x 7 x 5 x'),
    ),
    usage(
      'fifthUsage',
      p5,
      p(t => t.lessonCommonIntervalsFifthUsagePararaph1),
      chordsWith(p5, [fifth, '5 7 7 x x x'], [maj, 'x 12 11 9 10 9'], [min, 'x 12 14 14 13 12']),
      p(t => t.lessonCommonIntervalsFifthUsagePararaph2),
      chordsWith(p5, [maj7, '5 7 6 6 5 5'], [maj7, 'x 12 14 13 14 12'], [min7, 'x 12 14 12 13 12']),
    ),
    basics(
      'majorThird',
      maj3,
      p(t => t.lessonCommonIntervalsMajorThirdParagraph1),
      formula(maj3),
      drone(maj3),
      p(t => t.lessonCommonIntervalsMajorThirdParagraph2),
      titledShapes(maj3, '5 4 x x x x', 'x x x 2 2 x'),
      gap(),
      p(t => t.lessonCommonIntervalsMajorThirdParagraph3),
      titledShapes(maj3, '5,9 x x x x x'),
    ),
    briefWithOctave(
      'majorThirdOctave',
      maj3,
      titledShapes(maj3, '5 x 7 6 x x', 'x x 7 x 10 9'),
      gap(),
      p(t => t.lessonCommonIntervalsMajorThirdOctaveParagraph2),
      titledShapes(maj3, '5 x x 2 2 x'),
    ),
    usage(
      'majorThirdUsage',
      maj3,
      p(t => t.lessonCommonIntervalsMajorThirdUsagePararaph1),
      chordsWith(maj3, [maj, '5 7 7 6 5 5'], [maj, 'x 12 11 9 10 9'], [maj, 'x 12 14 14 14 12']),
      gap(),
      p(t => t.lessonCommonIntervalsMajorThirdUsagePararaph2),
      scalesWith(maj3, [DiatonicScale.major, PentatonicScale.majorPentatonic]),
    ),
    basics(
      'minorThird',
      min3,
      p(t => t.lessonCommonIntervalsMinorThirdParagraph1),
      formula(min3),
      drone(min3),
      titledShapes(min3, '5 3 x x x x', 'x x x 2 1 x'),
      titledShapes(min3, '5,8 x x x x x'),
    ),
    briefWithOctave(
      'minorThirdOctave',
      min3,
      titledShapes(min3, '5 x 7 5 x x', 'x x 7 x 10 8'),
      gap(),
      p(t => t.lessonCommonIntervalsMinorThirdOctaveParagraph2),
      titledShapes(min3, '5 x x 2 1 x'),
    ),
    usage(
      'minorThirdUsage',
      min3,
      p(t => t.lessonCommonIntervalsMinorThirdUsagePararaph1),
      chordsWith(min3, [min, '5 7 7 5 5 5'], [min, '5 3 2 2 5 5'], [min, 'x 12 14 14 13 12']),
      gap(),
      p(t => t.lessonCommonIntervalsMinorThirdUsagePararaph2),
      scalesWith(min3, [DiatonicScale.minor, PentatonicScale.minorPentatonic], { startFret: 4 }),
    ),
  ],
  recap: intervalRecap({
    above: {
      startFret: 2,
      length: 8,
      shapes: [
        [octave, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'],
        [p5, '5 7 x x x x', '5 x 2 x x x', '5 x x x 5 x'],
        [maj3, '5,9 x x x x x', '5 4 x x x x', '5 x x 6 x x'],
        [min3, '5,8 x x x x x', '5 3 x x x x', '5 x x 5 x x'],
      ],
    },
  }),
  ...intervalQuizzes([octave, p5, maj3, min3]),
};
