import { oneOf } from '../../quizzes/draw';
import { audioMelodyChoices } from '../../quizzes/scales/audio_melody';
import { audioScaleChoices } from '../../quizzes/scales/audio_scale';
import { scaleIntervalChoices, scaleIntervalOrderChoices } from '../../quizzes/scales/scale_intervals';
import { scaleVisualIntervalChoices } from '../../quizzes/scales/scale_visual_interval';
import type { SubScaleType } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';

interface Options {
  /** Scales with a similar sound. One in three questions of the audio quiz asks which of these scales is played. */
  soundsLike?: readonly SubScaleType[];
  /** True if the questions call the scale a "mode". */
  isMode?: boolean;
  isSymmetric?: boolean;
}

/** Returns the theory, visual and audio quizzes of a lesson about one scale. */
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
