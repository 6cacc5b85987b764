import { type ScaleFormula, scaleFormula } from '../../blocks/formula_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { modulo } from '../../utils/modulo';
import { shuffled } from '../../utils/shuffled';
import { randomChoices, twoFourSix } from '../choices';
import { coin, drawn, pick } from '../draw';
import { type QuestionMaker, words } from '../question';

const { root, octave, aug4, unknown } = ChordInterval;

interface Options {
  /** True if the question calls the scale a mode. */
  isMode?: boolean;
}

/** Asks which interval is part of a scale, or which interval isn't. */
export const scaleIntervalChoices = (scale: SubScaleType, { isMode = false }: Options = {}): QuestionMaker =>
  drawn((draw, difficulty) => {
    const inside = [...scale.intervals].filter(interval => interval !== root);
    const outside = intervalsOutside(scale);
    const asked = pick([...inside, ...outside], draw);
    const isInside = inside.includes(asked);
    const included = isInside ? 1 : 0;
    const candidates = [asked, ...(isInside ? outside : inside)];
    return {
      questionText: {
        text: texts =>
          isMode
            ? texts.pageLessonQuizWhichIntervalInMode(included, scale)
            : texts.pageLessonQuizWhichIntervalIn(included, scale),
      },
      example: { kind: 'questionMark' },
      choices: randomChoices(candidates, asked, twoFourSix(difficulty), draw).map(([interval, correct]) => ({
        text: interval.symbol,
        correct,
        example: marked(scale, interval, correct),
      })),
      randomHash: asked.index,
    };
  });

/** Asks which interval of a scale comes directly before or after a given interval. */
export const scaleIntervalOrderChoices = (
  scale: SubScaleType,
  { isMode = false }: Options = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const intervals = [...scale.intervals];
    const next = coin(draw) ? 1 : 0;
    const asked = pick(intervals, draw);
    const answer = intervals[modulo(intervals.indexOf(asked) + (next ? 1 : -1), intervals.length)];
    const isOnSideOfAnswer = ({ realIndex }: ChordInterval) =>
      next ? realIndex > asked.realIndex : realIndex < asked.realIndex;

    const wrong = [...intervals, ...intervalsOutside(scale)].filter(
      interval => interval !== answer && interval !== asked,
    );
    // If the question asks for the next higher interval, higher intervals are the most plausible wrong answers.
    const near = shuffled(wrong.filter(isOnSideOfAnswer), draw);
    const far = shuffled(
      wrong.filter(interval => !isOnSideOfAnswer(interval)),
      draw,
    );
    const count = twoFourSix(difficulty);
    const offered = [...near, ...far].slice(0, count - 1);
    return {
      questionText: {
        text: texts =>
          isMode
            ? texts.pageLessonQuizWhichIntervalNextMode(next, scale)
            : texts.pageLessonQuizWhichIntervalNext(next, scale),
      },
      example: words(asked.symbol),
      choices: randomChoices(offered, answer, count, draw).map(([interval, correct]) => ({
        text: interval.symbol,
        correct,
        example: { ...marked(scale, interval, correct), given: asked },
      })),
      randomHash: asked.index,
    };
  });

/**
 * Returns all intervals that aren't in the scale, not even under another name. Intervals above the octave are included
 * only if the scale has such intervals.
 */
function intervalsOutside({ intervals }: SubScaleType): ChordInterval[] {
  const sounds = new Set(Array.from(intervals, ({ realIndex }) => realIndex));
  const isCompound = [...intervals].some(({ realIndexOctave }) => realIndexOctave >= 12);
  return ChordInterval.values.filter(
    interval =>
      interval !== unknown &&
      !sounds.has(interval.realIndex) &&
      (isCompound || interval.index < octave.index || interval === aug4),
  );
}

/** Returns the formula of a scale in A, with an answer in green if it is correct, otherwise in red. */
const marked = (scale: SubScaleType, answer: ChordInterval, correct: boolean): ScaleFormula =>
  scaleFormula(scale, {
    rootKey: MusicNote.a,
    hint: DiagramHint.intervals,
    [correct ? 'success' : 'error']: new Set([answer]),
  });
