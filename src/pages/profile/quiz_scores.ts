import type { LessonStatus } from '../../backend/model/lesson_status';
import { Lesson } from '../../lessons/lesson';
import { QuizType } from '../../quizzes/quiz_type';

export interface QuizScore {
  readonly score: number;
  readonly maxScore: number;
}

const BEST = 100;

/** The sum of the best scores in each type of quiz, and what it can be at most. */
export function quizScores(statuses: readonly LessonStatus[]): ReadonlyMap<QuizType, QuizScore> {
  // A lesson's first record counts.
  const statusOf = new Map(statuses.toReversed().map(status => [status.lesson, status]));
  const scoreOf = (type: QuizType) => {
    const lessons = Lesson.values.filter(({ quizTypes }) => quizTypes.includes(type));
    const scores = lessons.map(lesson => statusOf.get(lesson)?.quizScore(type) ?? 0);
    return { score: scores.reduce((sum, score) => sum + score, 0), maxScore: lessons.length * BEST };
  };
  return new Map(QuizType.values.map(type => [type, scoreOf(type)]));
}
