import { scaleFormula } from '../../blocks/formula_blocks';
import { lowerCase } from '../../l10n/casing';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { randomChoices, twoIfEasy } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import type { QuestionMaker } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { modeNames } from '../../quizzes/scales/mode_names';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale } from '../../theory/scales/scale_type';

const { normal, hard } = QuizDifficulty;
const modes = DiatonicScale.values;

/** Asks which mode of the major scale a formula shows, by its notes, its intervals or its steps alone. */
export const modeFormulaChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(modes, draw);
  const rootKey = pick(MusicNote.values, draw);
  const hasNotes = difficulty === normal && coin(draw);
  const namedBy = hasNotes ? DiagramHint.notes : DiagramHint.intervals;
  const formula = (mode: DiatonicScale, hint: DiagramHint) =>
    scaleFormula(mode, { rootKey, hint, padding: 8, label: '' });
  const inKey = (name: string, texts: LessonTexts) => (hasNotes ? withKey(name, rootKey, texts) : name);
  const nameOf = (mode: DiatonicScale, texts: LessonTexts) => {
    const [name, usualName] = modeNames(mode, texts);
    const usual = usualName === undefined ? '' : `\n(${lowerCase(inKey(usualName, texts), texts)})`;
    return inKey(name, texts) + usual;
  };
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichMode },
    example: formula(answer, difficulty === hard ? DiagramHint.none : namedBy),
    choices: randomChoices(modes, answer, twoIfEasy(difficulty), draw).map(([mode, correct]) => ({
      text: texts => nameOf(mode, texts),
      correct,
      example: formula(mode, namedBy),
    })),
    randomHash: answer.index,
  };
});

/** Arabic is read from the right, where the name then stands. */
const withKey = (name: string, { symbol }: MusicNote, { localeName }: LessonTexts) =>
  localeName === 'ar' ? `${name} ${symbol}` : `${symbol} ${name}`;
