/** The daily challenge: which quizzes the learner can choose for it, and which of their questions a day brings. */

import { Lesson } from '../../lessons/lesson';
import { LessonTheme } from '../../lessons/lesson_theme';
import { DailyBalance } from '../../quizzes/daily_balance';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { type RandomInteger, seededRandomInteger } from '../../utils/random';

/** What the learner has scored in the quizzes of one lesson. */
export interface LessonScores {
  readonly lesson: Lesson | undefined;
  /** From 0 to 100; none while the learner has no score. */
  quizScore(type: QuizType): number | undefined;
}

/** A quiz that questions are drawn from. */
export interface DailyPoolEntry {
  readonly lesson: Lesson;
  readonly quizType: QuizType;
  readonly score: number | undefined;
  /** How often it is drawn, measured against the others. */
  readonly weight: number;
}

/** Says what kind of question stands at one place of the challenge. */
export interface DailySlot {
  readonly lesson: Lesson;
  readonly quizType: QuizType;
  readonly difficulty: QuizDifficulty;
}

const { easy, normal, hard } = QuizDifficulty;

/** A copy of the set with the value in it or not. */
export function setSelected<T>(set: ReadonlySet<T>, value: T, selected: boolean): ReadonlySet<T> {
  const copy = new Set(set);
  if (selected) copy.add(value);
  else copy.delete(value);
  return copy;
}

/** The kinds of quiz that the learner has a score in. */
export const getEligibleQuizTypes = (statuses: readonly LessonScores[]): readonly QuizType[] =>
  QuizType.values.filter(type => statuses.some(status => hasScore(status, type)));

/** The themes in which the learner has a score in a quiz of one of these kinds. */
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

/** The quizzes of the lessons that the learner has begun. */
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

/** What is half mastered is practised most, what was never tried hardly ever. */
const weightOf = (score: number | undefined) =>
  score === undefined ? 0.001 : Math.exp(-((score - 50) ** 2) / 1250);

export const hasEnoughLessons = (...choice: Parameters<typeof buildPool>): boolean =>
  buildPool(...choice).length > 0;

/** Draws what is asked. The same seed, scores and choices give the same slots. */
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
  // Rounding can leave a little of the total.
  const last = pool.at(-1);
  if (!last) throw new RangeError('There is no quiz to draw from');
  return last;
}

/** Each third of the scores has its difficulty, which the balance moves by one. */
function difficultyOf(score = 0, balance: DailyBalance): QuizDifficulty {
  const level = Number(score > 33) + Number(score > 66) + balance.index - DailyBalance.balanced.index;
  return [easy, normal, hard][level] ?? (level < 0 ? easy : hard);
}
