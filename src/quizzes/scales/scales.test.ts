import { expect, test } from 'vitest';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale, PentatonicScale } from '../../theory/scales/scale_type';
import { seededRandomInteger } from '../../utils/random';
import { QuizDifficulty } from '../quiz_difficulty';
import { buildMelody } from './melody';
import { scaleIntervalOrderChoices } from './scale_intervals';
import { scaleVisualIntervalChoices } from './scale_visual_interval';

const { easy, hard } = QuizDifficulty;
const seeds = Array.from({ length: 200 }, (_, seed) => seed);
const { minorPentatonic } = PentatonicScale;
const symbols = [...minorPentatonic.intervals].map(({ symbol }) => symbol);

test('the question "Which interval comes next?" expects the root after the last interval of a scale', () => {
  const make = scaleIntervalOrderChoices(minorPentatonic);
  const steps = seeds.map(seed => {
    const { example, choices } = make(seed, easy);
    return [example.kind === 'words' && example.text, choices.find(({ correct }) => correct)?.text];
  });
  const neighbours = symbols.flatMap((symbol, index) => [
    [symbol, symbols.at(index - 1)],
    [symbol, symbols[(index + 1) % symbols.length]],
  ]);
  expect(new Set(steps.map(String))).toEqual(new Set(neighbours.map(String)));
});

test('easy questions about a scale on the fretboard never offer the root as an answer', () => {
  const make = scaleVisualIntervalChoices(minorPentatonic, { isSymmetric: true });
  expect(seeds.flatMap(seed => make(seed, easy).choices).map(({ text }) => text)).not.toContain('R');
});

test('hard quiz questions about symmetric scales always ask which interval is missing from the diagram', () => {
  const make = scaleVisualIntervalChoices(minorPentatonic, { isSymmetric: true });
  expect(seeds.filter(seed => make(seed, hard).questionText.mark)).toEqual([]);
});

test.each([
  { wide: false, repeats: false },
  { wide: true, repeats: false },
  { wide: true, repeats: true },
])(
  'melodies have no leaps of an octave or more, and repeat an interval only if allowed: %o',
  ({ wide, repeats }) => {
    const pool = [...DiatonicScale.major.intervals];
    const melody = buildMelody(pool, { length: 500, repeats, wide }, seededRandomInteger(1));
    const steps = melody.slice(1).map((note, index) => [melody[index] ?? note, note] as const);
    expect(steps.some(([last, next]) => last.interval === next.interval)).toBe(repeats);
    const height = ({ interval, octave }: (typeof melody)[number]) => interval.realIndexOctave + 12 * octave;
    if (wide) expect(steps.filter(([last, next]) => Math.abs(height(next) - height(last)) > 11)).toEqual([]);
    else
      expect(new Set(melody.filter(({ octave }) => octave > 0).map(({ interval }) => interval))).toEqual(
        new Set([ChordInterval.root]),
      );
  },
);
