/**
 * Pages that are opened by name, because what opens them lies below them or in a circle with them: a lesson leads to
 * its recap, and the recap back to the lesson. The table of the pages themselves is `pages/routes.tsx`.
 */

import { createContext, use } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { LessonTheme } from '../../lessons/lesson_theme';
import type { DailyBalance } from '../../quizzes/daily_balance';
import type { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import type { QuizType } from '../../quizzes/quiz_type';
import type { LazyView } from './lazy_view';

/** What each page is made from: its component takes these properties. */
export interface RouteProps {
  lessonIntroduction: { lesson: Lesson };
  /** Begins at a chapter, counted from 0. */
  lesson: { lesson: Lesson; chapter?: number };
  lessonRecap: { lesson: Lesson; fromQuiz: boolean };
  lessonQuizIntroduction: { lesson: Lesson; quizType: QuizType };
  lessonQuiz: {
    lesson: Lesson;
    quizType: QuizType;
    /** When the learner began, in milliseconds; the questions are drawn from it too. */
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
    /** When the learner began, in milliseconds. The questions are those of the day, whenever it is. */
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
