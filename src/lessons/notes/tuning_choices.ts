/*
 * Makes three kinds of questions from one drawn string. A first coin decides between asking for
 * the string and asking for the note; a second one decides whether the note question shows a
 * string number or a row of names with a gap. Each choice is explained by a tuning row that
 * highlights its note as right or wrong.
 */
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { coin, drawn } from '../../quizzes/draw';
import { type QuestionMaker, type QuizQuestion, words } from '../../quizzes/question';
import { noteAt } from '../../theory/neck/diagram_hint_condition';
import { strings } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { openStringNames, tuning } from './open_strings';

/**
 * True for strings 0 and 5 in either order. Strings 1 and 4 also add up to 5, but 1 % 5 and 4 % 5
 * aren't 0.
 */
const areBothE = (string: number, other: number) =>
  string !== other && string + other === 5 && string % 5 === 0;

/** Asks which string plays a note, which note a string plays, or which note is missing in "E A _ G B e". */
export const tuningChoices: QuestionMaker = drawn((draw, difficulty): QuizQuestion => {
  const asked = draw(6);
  const note = noteAt(asked, 0);
  const look = (correct: boolean) => (correct ? 'right' : 'wrong');

  if (coin(draw))
    return {
      questionText: { text: texts => texts.lessonStandardTuningQuizWhichString },
      example: words(note.symbol),
      choices: randomChoices(strings, asked, Math.min(twoFourSix(difficulty), 5), draw, {
        // Leaves out the other E string, which would be a second right answer. Then just five of
        // the six strings remain, hence the limit of 5 above.
        ignore: string => areBothE(string, asked),
      }).map(([string, correct]) => ({
        text: texts => texts.ith(6 - string),
        correct,
        example: tuning({ numbered: true, marked: { name: noteAt(string, 0).symbol, look: look(correct) } }),
      })),
      randomHash: `string of ${asked}`,
    };

  const isNumbered = coin(draw);
  return {
    questionText: {
      text: texts =>
        isNumbered ? texts.lessonStandardTuningQuizWhichNote : texts.lessonStandardTuningQuizWhichMissing,
    },
    example: words(
      isNumbered
        ? texts => texts.ith(6 - asked)
        : openStringNames.map((name, string) => (string === asked ? '_' : name)).join('\u00a0 '),
    ),
    choices: randomChoices(MusicNote.naturals, note, twoFourSix(difficulty), draw).map(
      ([choice, correct]) => ({
        text: choice.symbol,
        correct,
        example: tuning({ numbered: isNumbered, marked: { name: choice.symbol, look: look(correct) } }),
      }),
    ),
    randomHash: `note of ${asked} ${isNumbered}`,
  };
});
