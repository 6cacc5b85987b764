/** Rules of the daily challenge: which quizzes can be part of it, and which questions are drawn from them each day. */

import { Lesson } from '../../lessons/lesson';
import { LessonTheme } from '../../lessons/lesson_theme';
import { DailyBalance } from '../../quizzes/daily_balance';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { type RandomInteger, seededRandomInteger } from '../../utils/random';

/** The learner's best scores in the quizzes of a lesson. */
export interface LessonScores {
  readonly lesson: Lesson | undefined;
  /** Returns the best score from 0 to 100, or undefined if the learner has no score. */
  quizScore(type: QuizType): number | undefined;
}

/** Quiz from which the daily challenge can choose questions. */
export interface DailyPoolEntry {
  readonly lesson: Lesson;
  readonly quizType: QuizType;
  readonly score: number | undefined;
  /** Relative probability that a question comes from this quiz. */
  readonly weight: number;
}

/** Lesson, quiz type and difficulty of a question in the daily challenge. */
export interface DailySlot {
  readonly lesson: Lesson;
  readonly quizType: QuizType;
  readonly difficulty: QuizDifficulty;
}

const { easy, normal, hard } = QuizDifficulty;

/** Returns a copy of `set` that contains `value` only if `selected` is true. */
export function setSelected<T>(set: ReadonlySet<T>, value: T, selected: boolean): ReadonlySet<T> {
  const copy = new Set(set);
  if (selected) copy.add(value);
  else copy.delete(value);
  return copy;
}

/** Returns the quiz types in which the learner has at least one score. */
export const getEligibleQuizTypes = (statuses: readonly LessonScores[]): readonly QuizType[] =>
  QuizType.values.filter(type => statuses.some(status => hasScore(status, type)));

/** Returns the lesson themes in which the learner has a score in one of these quiz types. */
export const getEligibleThemes = (
  statuses: readonly LessonScores[],
  quizTypes: ReadonlySet<QuizType>,
): readonly LessonTheme[] =>
  LessonTheme.values.filter(theme =>
    statuses.some(
      status => status.lesson?.theme === theme && [...quizTypes].some(type => hasScore(status, type)),
    ),
  );

const hasScore = (status: LessonScores, type: QuizType) =>
  status.lesson?.quizTypes.includes(type) && status.quizScore(type) !== undefined;

/** Returns the quizzes of these types and themes, from all lessons that the learner has started. */
export function buildPool(
  statuses: readonly LessonScores[],
  quizTypes: ReadonlySet<QuizType>,
  themes: ReadonlySet<LessonTheme>,
): readonly DailyPoolEntry[] {
  const begun = new Map(statuses.map(status => [status.lesson, status]));
  return Lesson.values.flatMap(lesson => {
    const status = begun.get(lesson);
    if (!status || !themes.has(lesson.theme)) return [];
    return [...quizTypes]
      .filter(quizType => lesson.quizTypes.includes(quizType))
      .map(quizType => {
        const score = status.quizScore(quizType);
        return { lesson, quizType, score, weight: weightOf(score) };
      });
  });
}

/**
 * Returns the weight of a quiz in a random choice. The weight is highest if the quiz has a score of 50, and almost 0 if
 * the quiz has no score.
 */
const weightOf = (score: number | undefined) =>
  score === undefined ? 0.001 : Math.exp(-((score - 50) ** 2) / 1250);

export const hasEnoughLessons = (...choice: Parameters<typeof buildPool>): boolean =>
  buildPool(...choice).length > 0;

/** Chooses a lesson, quiz type and difficulty for each question. The same arguments always give the same result. */
export function generateDailyQuestions(
  balance: DailyBalance,
  seed: number,
  statuses: readonly LessonScores[],
  count: number,
  quizTypes: ReadonlySet<QuizType>,
  themes: ReadonlySet<LessonTheme>,
): readonly DailySlot[] {
  const pool = buildPool(statuses, quizTypes, themes);
  const total = pool.reduce((sum, { weight }) => sum + weight, 0);
  const draw = seededRandomInteger(seed);
  return Array.from({ length: count }, () => {
    const { lesson, quizType, score } = drawEntry(pool, total, draw);
    return { lesson, quizType, difficulty: difficultyOf(score, balance) };
  });
}

function drawEntry(pool: readonly DailyPoolEntry[], total: number, draw: RandomInteger): DailyPoolEntry {
  let rest = ((draw(2 ** 26) * 2 ** 27 + draw(2 ** 27)) / 2 ** 53) * total;
  for (const entry of pool) {
    rest -= entry.weight;
    if (rest <= 0) return entry;
  }
  // Because of rounding errors, the loop can end without choosing a quiz. In this case, chooses the last quiz.
  const last = pool.at(-1);
  if (!last) throw new RangeError('No quiz matches the selected quiz types and themes');
  return last;
}

/** Returns the difficulty of questions for a learner with this best score, made easier or harder by `balance`. */
function difficultyOf(score = 0, balance: DailyBalance): QuizDifficulty {
  const level = Number(score > 33) + Number(score > 66) + balance.index - DailyBalance.balanced.index;
  return [easy, normal, hard][level] ?? (level < 0 ? easy : hard);
}
