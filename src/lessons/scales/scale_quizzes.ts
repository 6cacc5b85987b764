import { oneOf } from '../../quizzes/draw';
import { audioMelodyChoices } from '../../quizzes/scales/audio_melody';
import { audioScaleChoices } from '../../quizzes/scales/audio_scale';
import { scaleIntervalChoices, scaleIntervalOrderChoices } from '../../quizzes/scales/scale_intervals';
import { scaleVisualIntervalChoices } from '../../quizzes/scales/scale_visual_interval';
import type { SubScaleType } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';

interface Options {
  /** Scales to tell from each other by ear, in one question out of three. */
  soundsLike?: readonly SubScaleType[];
  /** Whether the texts call the scale a mode. */
  isMode?: boolean;
  isSymmetric?: boolean;
}

/** The quizzes of a lesson about one scale. */
export function scaleQuizzes(
  scale: SubScaleType,
  { soundsLike, ...options }: Options = {},
): Required<Pick<LessonContent, 'theoryQuiz' | 'visualQuiz' | 'audioQuiz'>> {
  const melody = audioMelodyChoices(scale, options);
  return {
    theoryQuiz: oneOf(scaleIntervalChoices(scale, options), scaleIntervalOrderChoices(scale, options)),
    visualQuiz: scaleVisualIntervalChoices(scale, options),
    audioQuiz: soundsLike ? oneOf(audioScaleChoices(soundsLike), melody, melody) : melody,
  };
}
