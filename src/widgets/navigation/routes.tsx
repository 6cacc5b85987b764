/**
 * Names and properties of pages that are opened by name. This avoids circular imports: a lesson opens its recap, and
 * the recap opens the lesson. `pages/routes.tsx` maps the names to components.
 */

import { createContext, use } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { LessonTheme } from '../../lessons/lesson_theme';
import type { DailyBalance } from '../../quizzes/daily_balance';
import type { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import type { QuizType } from '../../quizzes/quiz_type';
import type { LazyView } from './lazy_view';

/** Props of each page that can be opened by name. */
export interface RouteProps {
  lessonIntroduction: { lesson: Lesson };
  /** `chapter` is the index of the lesson's chapter to start with. */
  lesson: { lesson: Lesson; chapter?: number };
  lessonRecap: { lesson: Lesson; fromQuiz: boolean };
  lessonQuizIntroduction: { lesson: Lesson; quizType: QuizType };
  lessonQuiz: {
    lesson: Lesson;
    quizType: QuizType;
    /** Start time in milliseconds since the epoch, also used as the random seed for the questions. */
    seed: number;
    questionCount: number;
    difficulty: QuizDifficulty;
    challenge: boolean;
  };
  settings: object;
  account: object;
  changelog: object;
  dailyIntroduction: object;
  dailyQuiz: {
    /** Start time of the daily challenge in milliseconds since the epoch. Its date determines the questions. */
    startTime: number;
    quizTypes: ReadonlySet<QuizType>;
    themes: ReadonlySet<LessonTheme>;
    questionCount: number;
    balance: DailyBalance;
  };
}

export type RouteName = keyof RouteProps;

export type Routes = { readonly [K in RouteName]: LazyView<RouteProps[K]> };

export const RoutesContext = createContext<Partial<Routes>>({});

export function RoutedPage<K extends RouteName>({ name, props }: { name: K; props: RouteProps[K] }) {
  const Page = use(RoutesContext)[name] as LazyView<RouteProps[K]> | undefined;
  return Page && <Page {...props} />;
}
