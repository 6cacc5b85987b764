import { randomKey } from '../../theory/neck/drone_notes';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { randomChoices, twoUnlessHard } from '../choices';
import { drawn } from '../draw';
import type { QuestionMaker, QuizChordInterval, QuizMelody } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { buildMelody, withinRange } from './melody';
import { scaleTitle } from './mode_names';

const { easy, hard } = QuizDifficulty;
const { root } = ChordInterval;

/** Plays a short melody over a low root note, and asks for the interval between the root and a note of the melody. */
export const audioMelodyChoices = (
  scale: SubScaleType,
  { isMode = false }: { isMode?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const pool = [...(difficulty === easy ? scale.chordTones : scale.intervals)];
    const key = randomKey(draw);
    const length = difficulty === easy ? 3 : 3 + draw(2);
    const askedIndex = draw(length);
    const melody = buildMelody(pool, { length, repeats: draw(3) === 0, wide: difficulty === hard }, draw);
    const asked = melody[askedIndex] as QuizChordInterval;
    const example: QuizMelody = {
      kind: 'melody',
      key,
      melody,
      askedIndex,
      milliseconds: difficulty === easy ? 400 : difficulty === hard ? 300 : 350,
    };
    /**
     * Intervals before and after the hidden interval. Learners can see them, so they would be obviously wrong
     * answers.
     */
    const neighbours = [melody[askedIndex - 1]?.interval, melody[askedIndex + 1]?.interval];
    const isMiddle = neighbours.every(Boolean);
    const candidates =
      isMiddle && pool.length < 4 ? pool : pool.filter(interval => !neighbours.includes(interval));
    return {
      questionText: {
        text: texts => texts.pageLessonQuizWhichIntervalVisual,
        mark: 'box',
        subtitle: scaleTitle(scale, isMode),
      },
      example,
      choices: randomChoices(candidates, asked.interval, twoUnlessHard(difficulty), draw).map(
        ([interval, correct]) => {
          const octave = difficulty === hard || interval === root ? withinRange(interval, asked.octave) : 0;
          return {
            text: interval.symbol,
            correct,
            example: { ...example, melody: melody.with(askedIndex, { interval, octave }) },
          };
        },
      ),
      randomHash: melody.map(({ interval, octave }) => `${interval.symbol}/${octave}`).join(' '),
    };
  });
