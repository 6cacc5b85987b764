import { useStore } from '@nanostores/react';
import { useState } from 'react';
import { SoundEffect } from '../../audio/sound_effect';
import { LocalSettings } from '../../backend/settings/local_settings';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { showHeartLossOverlay } from './overlays/heart_loss_overlay';
import { type QuizRules, QuizRun } from './quiz_run';
import { playQuizSound, useQuizSounds } from './use_quiz_sounds';

interface QuizRunOptions extends Pick<QuizRules, 'questions' | 'startTime' | 'withHearts' | 'onEnd'> {
  /** Whether right and wrong answers play a sound. */
  soundEffects: boolean;
}

/** Starts a quiz with the learner's settings, and redraws the component whenever the state of the quiz changes. */
export function useQuizRun(options: QuizRunOptions): QuizRun {
  useQuizSounds();
  const [run] = useState(() => startQuizRun(options));
  useStore(run);
  return run;
}

export const startQuizRun = ({ soundEffects, ...rules }: QuizRunOptions) =>
  new QuizRun({
    ...rules,
    stopsAfter: isExplained,
    onAnswer(correct) {
      if (soundEffects) playQuizSound(correct ? SoundEffect.quizSuccess : SoundEffect.quizFailure);
    },
    loseHeart: (heartsLeft, onDone) =>
      showHeartLossOverlay({ heartsLeft, saysVerdict: !isExplained(false) }, onDone),
  });

/** Returns whether the quiz explains a right or wrong answer. The learner chooses this in the settings. */
function isExplained(correct: boolean): boolean {
  const setting = LocalSettings.quizShowExplanation.value;
  return setting === QuizShowExplanation.always || (setting === QuizShowExplanation.onError && !correct);
}
