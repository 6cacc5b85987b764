import { expect, test, vi } from 'vitest';
import { SoundEffect } from '../../audio/sound_effect';
import { SoundEffectsPlayer } from '../../audio/sound_effects_player';
import { type QuizQuestion, words } from '../../quizzes/question';
import { startQuizRun } from './use_quiz_run';

const right = { text: 'yes', correct: true };
const wrong = { text: 'no', correct: false };

test.each([
  ['a right answer', 'success', right, SoundEffect.quizSuccess],
  ['a wrong answer', 'failure', wrong, SoundEffect.quizFailure],
])('%s plays the sound of %s', (_, __, answer, sound) => {
  const play = vi.spyOn(SoundEffectsPlayer, 'play').mockImplementation(() => {});
  const question: QuizQuestion = {
    questionText: { text: '?' },
    example: words('?'),
    choices: [right, wrong],
    randomHash: 0,
  };
  startQuizRun({
    questions: [question],
    startTime: 0,
    withHearts: false,
    soundEffects: true,
    onEnd: () => {},
  }).choose(0, answer, 0);
  expect(play).toHaveBeenCalledExactlyOnceWith(sound);
  play.mockRestore();
});
