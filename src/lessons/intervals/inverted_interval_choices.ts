/*
 * Builds a multiple-choice question about an interval and its inversion. The pool and the answer
 * always hold original intervals; inversions are derived from them only when a text or formula is
 * made. That way the same choices serve all three kinds of question.
 */
import { intervalFormula } from '../../blocks/formula_blocks';
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { drawn, pick } from '../../quizzes/draw';
import { type QuestionMaker, type QuizQuestion, rows, words } from '../../quizzes/question';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { randomNaming, randomSpellings, semitones } from './interval_names';

/** Asks for the inversion of an interval, for the size of the inversion in semitones, or for the original interval. */
export const invertedIntervalChoices: QuestionMaker = drawn((draw, difficulty) => {
  const intervals = randomSpellings(draw);
  const answer = pick(intervals, draw);
  // Going from the inversion's length back to the original name is asked twice as often as each
  // other kind.
  const asked = pick(['name', 'name', 'inversion', 'length'] as const, draw);
  const name = randomNaming(draw);
  // Measures the inversion, not the interval passed in: a major third gives 8 semitones.
  const length = ({ inversion }: ChordInterval) => semitones(inversion.realIndexOctave);
  // The keys must match the values of `asked`, which selects the text of the choices. Inversions
  // go through the same `name` function, so question and choices share one naming style.
  const labels = { name, length, inversion: ({ inversion }: ChordInterval) => name(inversion) };

  const questions: Record<typeof asked, Pick<QuizQuestion, 'questionText' | 'example'>> = {
    name: {
      questionText: { text: texts => texts.pageLessonQuizWhichIntervalLongInverted },
      example: words(length(answer)),
    },
    inversion: {
      questionText: { text: texts => texts.pageLessonQuizWhichIntervalEquivalentInverted },
      example: words(name(answer)),
    },
    length: {
      questionText: { text: texts => texts.pageLessonQuizHowLongIsThisIntervalInverted },
      example: words(name(answer)),
    },
  };
  return {
    ...questions[asked],
    choices: randomChoices(intervals, answer, twoFourSix(difficulty), draw).map(([interval, correct]) => {
      // Shared by both formulas of a choice. They need the same root and padding to line up.
      const formula = { rootKey: MusicNote.a, hint: DiagramHint.intervals, correct, padding: 0 };
      return {
        text: labels[asked](interval),
        correct,
        // The second formula is reversed, so that each interval is directly above its inversion.
        example: rows(
          intervalFormula(interval, formula),
          intervalFormula(interval.inversion, { ...formula, reversed: true }),
        ),
      };
    }),
    randomHash: answer.index,
  };
});
