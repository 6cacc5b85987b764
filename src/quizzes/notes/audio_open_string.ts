/*
 * Plays one open string and asks for its name, with the other strings as wrong answers.
 */
import { openStringKeys, openStringNames } from '../../lessons/notes/open_strings';
import { strings } from '../../theory/neck/frets';
import { randomChoices, twoFourSix } from '../choices';
import { drawn } from '../draw';
import { type QuestionMaker, sound } from '../question';

const play = (string: number) => sound([openStringKeys[string] as number]);

/** Asks by ear which open string is played. */
export const audioOpenString: QuestionMaker = drawn((draw, difficulty) => {
  // The number is an index from 0 to 5 into both the keys and the names of the open strings, so
  // these lists must have the same order.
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
