/*
 * Builds the listening quiz for the open strings: it draws a string, plays it as the question, and
 * gives each answer the name and sound of its own string, so that the learner can compare them.
 */
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { drawn } from '../../quizzes/draw';
import { type QuestionMaker, sound } from '../../quizzes/question';
import { strings } from '../../theory/neck/frets';
import { openStringKeys, openStringNames } from './open_strings';

const play = (string: number) => sound([openStringKeys[string] as number]);

/** Plays an open string and asks which string it is. */
export const audioOpenString: QuestionMaker = drawn((draw, difficulty) => {
  // String index from 0 to 5. It doubles as `randomHash`, because the string alone identifies the
  // question.
  const asked = draw(6);
  return {
    questionText: { text: texts => texts.lessonStandardTuningAudioQuiz },
    example: play(asked),
    choices: randomChoices(strings, asked, twoFourSix(difficulty), draw).map(([string, correct]) => ({
      text: openStringNames[string] as string,
      correct,
      example: play(string),
    })),
    randomHash: asked,
  };
});
