/** Pages that `openRoute` can open by name. The code of each page is loaded when it is needed. */

import { whenIdle } from '../platform/idle';
import { lazyView } from '../widgets/navigation/lazy_view';
import type { Routes } from '../widgets/navigation/routes';

export const routes: Routes = {
  lessonIntroduction: lazyView(() =>
    import('./lessons/lesson_introduction').then(it => it.LessonIntroduction),
  ),
  lesson: lazyView(() => import('./lessons/lesson_page').then(it => it.LessonPage)),
  lessonRecap: lazyView(() => import('./lessons/lesson_recap_page').then(it => it.LessonRecapPage)),
  lessonQuizIntroduction: lazyView(() =>
    import('./quizzes/lesson_quiz_introduction').then(it => it.LessonQuizIntroduction),
  ),
  lessonQuiz: lazyView(() => import('./quizzes/lesson_quiz').then(it => it.LessonQuiz)),
  settings: lazyView(() => import('./settings/settings_page').then(it => it.SettingsPage)),
  account: lazyView(() => import('./account/account_page').then(it => it.AccountPage)),
  changelog: lazyView(() => import('./settings/changelog').then(it => it.Changelog)),
  dailyIntroduction: lazyView(() => import('./daily/daily_introduction').then(it => it.DailyIntroduction)),
  dailyQuiz: lazyView(() => import('./daily/daily_quiz').then(it => it.DailyQuiz)),
};

/**
 * Loads the code of all pages in advance, so that they open quickly, even offline. Loads each page when the browser is
 * idle, so that the app can respond to touches in between.
 */
export async function preloadRoutes(): Promise<void> {
  for (const page of Object.values(routes)) {
    await new Promise<void>(resolve => whenIdle(resolve));
    // Ignores errors: if this fails, the code is loaded again when the page opens.
    await page.preload().catch(() => {});
  }
}
