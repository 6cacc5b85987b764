import type { LessonStatus } from '../../backend/model/lesson_status';
import { Lesson } from '../../lessons/lesson';
import { QuizType } from '../../quizzes/quiz_type';

export interface QuizScore {
  readonly score: number;
  readonly maxScore: number;
}

const MAX_SCORE_PER_QUIZ = 100;

/** Returns the sum of the learner's best scores for each type of quiz, and the highest possible sum. */
export function quizScores(statuses: readonly LessonStatus[]): ReadonlyMap<QuizType, QuizScore> {
  // The first record of each lesson counts. Reverses the list, because a `Map` keeps the last value of each key.
  const statusOf = new Map(statuses.toReversed().map(status => [status.lesson, status]));
  const scoreOf = (type: QuizType) => {
    const lessons = Lesson.values.filter(({ quizTypes }) => quizTypes.includes(type));
    const scores = lessons.map(lesson => statusOf.get(lesson)?.quizScore(type) ?? 0);
    return {
      score: scores.reduce((sum, score) => sum + score, 0),
      maxScore: lessons.length * MAX_SCORE_PER_QUIZ,
    };
  };
  return new Map(QuizType.values.map(type => [type, scoreOf(type)]));
}
