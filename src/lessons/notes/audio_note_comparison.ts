import { coin, drawn } from '../../quizzes/draw';
import { type QuestionMaker, type QuizQuestion, sound } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { stringFretToMidi } from '../../theory/neck/midi_keys';
import type { RandomInteger } from '../../utils/random';

const { easy, hard } = QuizDifficulty;

const play = (...midiKeys: number[]) => sound(midiKeys, { milliseconds: 300 });

const randomNote = (draw: RandomInteger) => stringFretToMidi(draw(6), draw(12));

/**
 * Plays two notes and asks whether the second is higher, lower or the same. On hard difficulty, asks how many
 * semitones are between them.
 */
export const audioNoteComparison: QuestionMaker = drawn((draw, difficulty) => {
  const isSame = coin(draw) && coin(draw) && coin(draw);
  if (difficulty === easy) {
    const first = randomNote(draw);
    const second = isSame ? first : randomNote(draw);
    return comparison(first, second);
  }
  const direction = coin(draw) ? 1 : -1;
  const semitones = 1 + draw(2);
  const drawnNote = randomNote(draw);
  // Starts an octave higher if the second note could otherwise be too low for a guitar.
  const first = drawnNote + 2 * direction < stringFretToMidi(0, 0) ? drawnNote + 12 : drawnNote;
  if (difficulty !== hard) return comparison(first, isSame ? first : first + direction * semitones);
  return {
    questionText: { text: texts => texts.lessonNoteNamesQuizCompareDistance },
    example: play(first, first + direction * semitones),
    choices: [1, 2].map(count => ({
      text: texts => texts.pageLessonQuizNSemitones(count),
      correct: count === semitones,
      example: play(first, first + direction * count),
    })),
    randomHash: first,
  };
});

function comparison(first: number, second: number): QuizQuestion {
  // Each answer has an example to listen to. The examples for "higher" and "lower" need two different notes.
  const other = first === second ? first + 1 : second;
  const [lower, higher] = first < other ? [first, other] : [other, first];
  return {
    questionText: { text: texts => texts.lessonNoteNamesQuizCompareNotes },
    example: play(first, second),
    choices: [
      { text: texts => texts.pageLessonQuizSame, correct: first === second, example: play(first, first) },
      { text: texts => texts.pageLessonQuizHigher, correct: second > first, example: play(lower, higher) },
      { text: texts => texts.pageLessonQuizLower, correct: second < first, example: play(higher, lower) },
    ],
    randomHash: first,
  };
}
