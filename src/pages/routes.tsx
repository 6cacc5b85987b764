/** The pages that are opened by name. */

import { lazyRoute, type Routes } from '../widgets/navigation/routes';

export const routes: Routes = {
  lessonIntroduction: lazyRoute(() =>
    import('./lessons/lesson_introduction').then(it => it.LessonIntroduction),
  ),
  lesson: lazyRoute(() => import('./lessons/lesson_page').then(it => it.LessonPage)),
  lessonRecap: lazyRoute(() => import('./lessons/lesson_recap_page').then(it => it.LessonRecapPage)),
  lessonQuizIntroduction: lazyRoute(() =>
    import('./quizzes/lesson_quiz_introduction').then(it => it.LessonQuizIntroduction),
  ),
  lessonQuiz: lazyRoute(() => import('./quizzes/lesson_quiz').then(it => it.LessonQuiz)),
  settings: lazyRoute(() => import('./settings/settings_page').then(it => it.SettingsPage)),
  changelog: lazyRoute(() => import('./settings/changelog').then(it => it.Changelog)),
  dailyIntroduction: lazyRoute(() => import('./daily/daily_introduction').then(it => it.DailyIntroduction)),
  dailyQuiz: lazyRoute(() => import('./daily/daily_quiz').then(it => it.DailyQuiz)),
};
