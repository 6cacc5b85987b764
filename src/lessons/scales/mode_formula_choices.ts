/*
 * Makes a quiz question that shows a scale formula and asks for the mode. Draws settle the answer,
 * the key and the naming style first, and the choices follow. Formulas for the question and for
 * the choices then come from one helper, so they differ only in mode and hint.
 */
import { scaleFormula } from '../../blocks/formula_blocks';
import { randomChoices, twoIfEasy } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import type { QuestionMaker } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { modeFullName } from '../../quizzes/scales/mode_names';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import { keyName } from '../../theory/notes/key_name';
import { DiatonicScale } from '../../theory/scales/scale_type';

const { normal, hard } = QuizDifficulty;
const modes = DiatonicScale.values;

/** Shows a formula and asks which mode it is. On hard difficulty, the formula has no note or interval names. */
export const modeFormulaChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(modes, draw);
  const pitch = randomKey(draw);
  const preferFlat = coin(draw);
  // The coin is tossed only on normal difficulty, because && stops early otherwise. Easy and hard
  // questions therefore use interval names and make one draw fewer before the choices.
  const hasNotes = difficulty === normal && coin(draw);
  const choices = randomChoices(modes, answer, twoIfEasy(difficulty), draw);
  const offered = choices.map(([mode]) => mode);
  // The root is named with all offered modes in view, not just the answer. The choices share this
  // one name, so its spelling does not single out the correct mode.
  const rootKey = keyName(pitch, offered, { preferFlat });
  const namedBy = hasNotes ? DiagramHint.notes : DiagramHint.intervals;
  const formula = (mode: DiatonicScale, hint: DiagramHint) =>
    scaleFormula(mode, { rootKey, hint, padding: 8, label: '' });
  // On hard, only the question loses its names; the examples of the choices still show intervals.
  // The key joins a mode's name only when notes are shown, since interval names are the same in
  // any key.
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichMode },
    example: formula(answer, difficulty === hard ? DiagramHint.none : namedBy),
    choices: choices.map(([mode, correct]) => ({
      text: modeFullName(mode, hasNotes ? rootKey : undefined),
      correct,
      example: formula(mode, namedBy),
    })),
    randomHash: answer.index,
  };
});
