import { QuizActivity } from '../../backend/model/quiz_activity';
import { quizActivities } from '../../backend/state/notifiers';
import type { RouteProps } from '../../widgets/navigation/routes';
import { saveScore } from '../lessons/save_progress';

/** Saves a finished quiz in the learner's history. A challenge also updates the lesson's best score. */
export function saveQuiz(
  { lesson, quizType, seed, questionCount, difficulty, challenge }: RouteProps['lessonQuiz'],
  score: number,
  endTime: number,
): void {
  const seconds = (endTime - seed) / 1000;
  void quizActivities.save(
    new QuizActivity(lesson, quizType, difficulty, questionCount, challenge, score, seconds, endTime),
  );
  if (challenge) saveScore(lesson, quizType, score);
}
