/*
 * Asks about the length of intervals in three forms that share one set of intervals and one way to
 * build choices. Coin flips select the form first, and both the question and its choices follow
 * from these flags. Each choice is explained by its interval formula, whatever the form.
 */
import { intervalFormula } from '../../lessons/blocks/formula_blocks';
import type { Text } from '../../lessons/blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { randomChoices, twoFourSix } from '../choices';
import { coin, drawn, pick } from '../draw';
import { type QuestionMaker, type QuizQuestion, words } from '../question';
import { randomSpellings } from './random_spellings';

/** Asks how long an interval is, which interval is so long, or which one a formula shows in notes. */
export const intervalLengthChoices: QuestionMaker = drawn((draw, difficulty) => {
  // Only one spelling of the tritone is included. With both, two choices could have the same
  // length and both would be right.
  const intervals = [...randomSpellings(draw), ChordInterval.octave];
  const answer = pick(intervals, draw);
  const asksForLength = coin(draw);
  // Half of the questions ask for the length, a quarter show notes, and a quarter give the length
  // and ask for the interval.
  const inNotes = !asksForLength && coin(draw);
  const inSymbols = coin(draw);
  // The root only varies if the question shows notes.
  const rootKey = inNotes ? pick(MusicNote.values, draw) : MusicNote.a;

  const length =
    (interval: ChordInterval): Text =>
    texts =>
      texts.pageLessonQuizNSemitones(interval.realIndexOctave);
  const name =
    (interval: ChordInterval): Text =>
    texts =>
      interval.name(texts, inSymbols);

  const question = (): Pick<QuizQuestion, 'questionText' | 'example'> => {
    if (inNotes)
      return {
        questionText: { text: texts => texts.pageLessonQuizWhichInterval },
        example: intervalFormula(answer, { rootKey, hint: DiagramHint.notes }),
      };
    return asksForLength
      ? {
          questionText: { text: texts => texts.pageLessonQuizHowLongIsThisInterval },
          example: words(name(answer)),
        }
      : {
          questionText: { text: texts => texts.pageLessonQuizWhichIntervalLong },
          example: words(length(answer)),
        };
  };
  // The hash leaves out the form, so the same interval asked in another way still counts as a
  // repeat.
  return {
    ...question(),
    choices: randomChoices(intervals, answer, twoFourSix(difficulty), draw).map(([interval, correct]) => ({
      text: asksForLength ? length(interval) : name(interval),
      correct,
      example: intervalFormula(interval, { rootKey, hint: DiagramHint.intervals, correct }),
    })),
    randomHash: answer.index,
  };
});
