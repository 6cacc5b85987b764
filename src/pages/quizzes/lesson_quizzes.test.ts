/*
 * Loads every lesson, compares its quizzes with the types that the lesson declares, and checks the
 * questions of each quiz.
 */
import { expect, test } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { loadLesson } from '../../lessons/load_lesson';
import { QuizType } from '../../quizzes/quiz_type';
import { expectFairQuestions } from './question_checks';

test.each(Lesson.values)(
  '%s has the quizzes that the lesson list names, and their questions have no mistakes',
  async lesson => {
    const { theoryQuiz, visualQuiz, audioQuiz } = await loadLesson(lesson);
    // The order must match the `index` of the quiz types, since the filter below finds each maker
    // by that index.
    const makers = [theoryQuiz, visualQuiz, audioQuiz];
    expect(QuizType.values.filter(({ index }) => makers[index])).toEqual(lesson.quizTypes);
    for (const make of makers) if (make) expectFairQuestions(make, 150);
  },
);
