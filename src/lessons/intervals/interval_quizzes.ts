import { audioIntervalChoices } from '../../quizzes/intervals/audio_interval_choices';
import { intervalChoices } from '../../quizzes/intervals/interval_choices';
import { type IntervalVoicing, intervalVoicings } from '../../quizzes/intervals/interval_voicing';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { LessonContent } from '../lesson_content';

/** Shapes of intervals above the root. The index is the interval's length in semitones: 7 for the fifth. */
const aboveRoot: readonly (readonly string[])[] = [
  ['5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'],
  ['5 1 x x x x', '5,6 x x x x x', '5 x x 3 x x'],
  ['5 2 x x x x', '5,7 x x x x x', '5 x x 4 x x'],
  ['5 3 x x x x', '5,8 x x x x x', '5 x x 5 x x'],
  ['5 4 x x x x', '5,9 x x x x x', '5 x x 6 x x'],
  ['5 5 x x x x', '5 x x 7 x x', '5 x x x 3 x'],
  ['5 x 1 x x x', '5 6 x x x x', '5 x x 8 x x', '5 x x x 4 x'],
  ['5 7 x x x x', '5 x 2 x x x', '5 x x x 5 x'],
  ['5 8 x x x x', '5 x 3 x x x', '5 x x x 6 x'],
  ['5 x 4 x x x', '5 x x x 7 x', '5 x x x x 2'],
  ['5 x 5 x x x', '5 x x x 8 x', '5 x x x x 3'],
  ['5 x 6 x x x', '5 x x x 9 x', '5 x x x x 4'],
];

/** Shapes of intervals below the root. The index is the interval's length in semitones: 7 for the fifth. */
const belowRoot: readonly (readonly string[])[] = [
  [], // An octave has the same shapes above and below the root.
  ['6 x 7 x x x', '6 x x x 10 x', '6 x x x x 5'],
  ['7 x 7 x x x', '7 x x x 10 x', '7 x x x x 5'],
  ['8 12 x x x x', '8 x 7 x x x', '8 x x x 10 x'],
  ['9 12 x x x x', '9 x 7 x x x', '9 x x x 10 x'],
  ['10 12 x x x x', '10 x x 14 x x', '10 x x x 10 x'],
  ['11 x 7 x x x', '11 12 x x x x', '11 x x 14 x x', '11 x x x 10 x'],
  ['12 12 x x x x', '12 x x 14 x x', '12 x x x 10 x'],
  ['13 12 x x x x', '1,5 x x x x x', '1 x x 2 x x'],
  ['14 12 x x x x', '2,5 x x x x x', '2 x x 2 x x'],
  ['15 12 x x x x', '3,5 x x x x x', '3 x 7 x x x'],
  ['16 12 x x x x', '4,5 x x x x x', '4 x 7 x x x'],
];

interface Options {
  /** True for lessons about intervals below the root. */
  below?: boolean;
  /** Shapes that replace the default shapes of an interval: [dim7, '5 9 x x x x']. */
  customShapes?: readonly (readonly [ChordInterval, ...string[]])[];
}

/** Returns the visual and audio quizzes of a lesson about the given intervals. */
export function intervalQuizzes(
  intervals: readonly ChordInterval[],
  { below = false, customShapes = [] }: Options = {},
): Pick<LessonContent, 'visualQuiz' | 'audioQuiz'> {
  const { root, octave } = ChordInterval;
  const voicings = intervals.flatMap((interval): IntervalVoicing[] => {
    const [, ...own] = customShapes.find(([other]) => other === interval) ?? [interval];
    const usual = aboveRoot[interval.realIndex] ?? [];
    return [
      ...intervalVoicings(interval, own.length > 0 ? own : usual),
      ...intervalVoicings(interval, below ? (belowRoot[interval.realIndex] ?? []) : [], { rootOnTop: true }),
    ];
  });
  return {
    visualQuiz: intervalChoices(voicings),
    audioQuiz: audioIntervalChoices(
      intervals.map(interval => (interval === octave ? root : interval)),
      { inverted: below },
    ),
  };
}
