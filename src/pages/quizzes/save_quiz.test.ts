import { expect, test } from 'vitest';
import { LocalClient } from '../../backend/client/local_client';
import { lessonStatuses, quizActivities } from '../../backend/state/notifiers';
import { LocalStorage } from '../../backend/storage/local_storage';
import { Lesson } from '../../lessons/lesson';
import { openMemoryDatabase } from '../../platform/database/database_memory';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { saveChapters } from '../lessons/save_progress';
import { saveQuiz } from './save_quiz';

test('a practice quiz does not change the best score of a lesson, but a challenge does', async () => {
  await LocalStorage.init(openMemoryDatabase);
  LocalClient.instance.login();
  const quiz = { lesson: Lesson.modes, quizType: QuizType.audio, difficulty: QuizDifficulty.hard };
  const take = (challenge: boolean, score: number) =>
    saveQuiz({ ...quiz, seed: 1000, questionCount: 10, challenge }, score, 2000 + score);

  take(true, 60);
  take(false, 90);
  saveChapters(Lesson.modes, new Set(['dorian']));
  await expect.poll(() => quizActivities.models.map(({ score }) => score)).toEqual([60, 90]);
  await expect.poll(() => lessonStatuses.models).toMatchObject([{ doneChapters: new Set(['dorian']) }]);
  expect(lessonStatuses.models).toMatchObject([{ audioQuizScore: 60, recapDone: false }]);
  take(true, 70);
  await expect.poll(() => lessonStatuses.models).toMatchObject([{ audioQuizScore: 70 }]);
});
