import { openStringKeys, openStringNames } from '../../lessons/notes/open_strings';
import { randomChoices, twoFourSix } from '../choices';
import { drawn } from '../draw';
import { type QuestionMaker, sound } from '../question';

const strings = [0, 1, 2, 3, 4, 5];
const play = (string: number) => sound([openStringKeys[string] as number]);

/** Asks by ear which open string is played. */
export const audioOpenString: QuestionMaker = drawn((draw, difficulty) => {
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
