/*
 * Makes a quiz question that links modes to their degree numbers, in one of two directions. The
 * answer, the choices and the direction come from one source of draws, and both directions then
 * use the same choices. Each choice carries its counterpart as an example: the degree for a mode,
 * or the mode title for a degree.
 */
import type { Text } from '../../blocks/text_blocks';
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import { type QuestionMaker, words } from '../../quizzes/question';
import { modeFullName, modeTitle } from '../../quizzes/scales/mode_names';
import { DiatonicScale } from '../../theory/scales/scale_type';

const modes = DiatonicScale.values;

/**
 * Returns a text function, so the ordinal is worded by the translations when shown. The index
 * starts at zero, so index 4 asks for the ordinal of 5.
 */
const degree =
  (mode: DiatonicScale): Text =>
  texts =>
    texts.ithm(mode.index + 1);

/** Asks which mode starts on a degree of the major scale, or on which degree a mode starts. */
export const modeDegreeChoices: QuestionMaker = drawn((draw, difficulty) => {
  // The order of the draws matters: moving or adding one changes which question a given seed leads
  // to.
  const answer = pick(modes, draw);
  const choices = randomChoices(modes, answer, twoFourSix(difficulty), draw);
  if (coin(draw))
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichModeDegree },
      example: words(degree(answer)),
      choices: choices.map(([mode, correct]) => ({
        text: modeFullName(mode),
        correct,
        example: words(degree(mode)),
      })),
      randomHash: answer.index,
    };
  // The hash is the answer's index in both directions, so it identifies the mode and not the way
  // it was asked.
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichDegreeMode },
    example: words(modeTitle(answer)),
    choices: choices.map(([mode, correct]) => ({
      text: degree(mode),
      correct,
      example: words(modeTitle(mode)),
    })),
    randomHash: answer.index,
  };
});
