/*
 * Makes a quiz question that pairs a simple interval with the one an octave above it, in either
 * direction. Answers are kept as simple intervals throughout and are converted to compound ones
 * only for display. Each choice also carries a two-octave row of boxes that shows the pair.
 */
import { type NoteBoxes, notes } from '../../blocks/note_blocks';
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import { type QuestionMaker, words } from '../../quizzes/question';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { intervalBox } from './interval_boxes';
import { randomNaming, randomSpellings } from './interval_names';

/**
 * The tritone has two spellings with 6 semitones, so a lookup by 6 + 12 = 18 semitones can't tell
 * ♭5 from ♯4. That is why dim5 is mapped to dim12 explicitly.
 */
const { dim5, aug4, dim12, doubleOctave } = ChordInterval;

/** Returns the interval that is an octave larger: ♭3 → ♭10. */
const compoundOf = (simple: ChordInterval) =>
  simple === dim5 ? dim12 : ChordInterval.ofSemitones(simple.realIndexOctave + 12);

/** Asks which interval is an octave larger or smaller than a given interval, such as 9 for 2. */
export const compoundIntervalChoices: QuestionMaker = drawn((draw, difficulty) => {
  const intervals = randomSpellings(draw);
  const answer = pick(intervals, draw);
  const name = randomNaming(draw);
  // If true, the question shows 9 and the choices are simple intervals such as 2; otherwise it
  // shows 2 and the choices are compound.
  const asksForSimple = coin(draw);
  return {
    questionText: { text: texts => texts.pageLessonQuizCompoundInterval },
    example: words(name(asksForSimple ? compoundOf(answer) : answer)),
    choices: randomChoices(intervals, answer, twoFourSix(difficulty), draw).map(([simple, correct]) => ({
      text: name(asksForSimple ? simple : compoundOf(simple)),
      correct,
      example: bothOctaves(simple, correct, { asksForSimple }),
    })),
    randomHash: answer.index,
  };
});

/** Row with the intervals of two octaves. Highlights an interval and its compound interval, such as 2 and 9. */
const bothOctaves = (
  simple: ChordInterval,
  correct: boolean,
  { asksForSimple }: { asksForSimple: boolean },
): NoteBoxes =>
  notes(
    ChordInterval.values.slice(0, doubleOctave.index).map(interval => {
      const { realIndexOctave: semitones, realIndex } = interval;
      // Matches twice, because realIndex is the same in both octaves: for a 2, at 2 and at 14
      // semitones.
      if (realIndex === simple.realIndex) {
        const marked = interval.isCompound ? compoundOf(simple) : simple;
        // Only the correct choice tells the given note from the answer. For a wrong choice both
        // boxes are 'wrong'.
        const isGiven = correct && interval.isCompound === asksForSimple;
        return intervalBox(marked.symbol, semitones, isGiven ? 'marked' : correct ? 'right' : 'wrong');
      }
      const { symbol } = interval === dim5 ? aug4 : interval;
      return intervalBox(symbol, semitones, semitones === 0 ? 'root' : semitones === 12 ? 'octave' : 'other');
    }),
  );
