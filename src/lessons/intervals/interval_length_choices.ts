/*
 * Builds a multiple-choice question that links an interval with its length in semitones or its
 * notes. A pool of intervals, the answer and the kind of question are drawn first. The question,
 * the choice texts and the formula of each choice then share one key and one naming style.
 */
import { intervalFormula } from '../../blocks/formula_blocks';
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import { type QuestionMaker, type QuizQuestion, words } from '../../quizzes/question';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { randomNaming, randomSpellings, semitones } from './interval_names';

/** Asks for an interval's length in semitones, or for the interval with a given length or formula. */
export const intervalLengthChoices: QuestionMaker = drawn((draw, difficulty) => {
  // The pool spells the tritone in only one way, so two choices can't both be right with six
  // semitones.
  const intervals = [...randomSpellings(draw), ChordInterval.octave];
  const answer = pick(intervals, draw);
  // "length" is listed twice to make it as likely as the other two kinds together.
  const asked = pick(['length', 'length', 'name', 'notes'] as const, draw);
  // The key name is chosen for the whole pool, not just the answer, because the formulas of wrong
  // choices use the same root.
  const rootKey =
    asked === 'notes' ? keyName(randomKey(draw), [{ intervals }], { preferFlat: coin(draw) }) : MusicNote.a;
  // Must be called once per question: a call per choice could mix "minor third" with "♭3".
  const name = randomNaming(draw);
  const length = (interval: ChordInterval) => semitones(interval.realIndexOctave);

  const questions: Record<typeof asked, Pick<QuizQuestion, 'questionText' | 'example'>> = {
    length: {
      questionText: { text: texts => texts.pageLessonQuizHowLongIsThisInterval },
      example: words(name(answer)),
    },
    name: {
      questionText: { text: texts => texts.pageLessonQuizWhichIntervalLong },
      example: words(length(answer)),
    },
    notes: {
      questionText: { text: texts => texts.pageLessonQuizWhichInterval },
      example: intervalFormula(answer, { rootKey, hint: DiagramHint.notes }),
    },
  };
  // Only a "length" question has semitone counts as choices. For a minor third, the other kinds
  // show "3 semitones" or the formula and offer names.
  return {
    ...questions[asked],
    choices: randomChoices(intervals, answer, twoFourSix(difficulty), draw).map(([interval, correct]) => ({
      text: asked === 'length' ? length(interval) : name(interval),
      correct,
      example: intervalFormula(interval, { rootKey, hint: DiagramHint.intervals, correct }),
    })),
    randomHash: answer.index,
  };
});
