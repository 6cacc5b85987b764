/** The learner's choice of quiz types and themes for the daily challenge. */

import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { lessonStatuses } from '../../backend/state/notifiers';
import { LessonTheme } from '../../lessons/lesson_theme';
import { QuizType } from '../../quizzes/quiz_type';
import { startOfDay } from '../../utils/calendar';
import { membersFromNames, namesOfMembers } from '../../utils/enumeration';
import type { RouteProps } from '../../widgets/navigation/routes';
import {
  generateDailyQuestions,
  getEligibleQuizTypes,
  getEligibleThemes,
  hasEnoughLessons,
} from './daily_challenge';

export const getSelectedQuizTypes = () =>
  membersFromNames(QuizType.values, LocalSettings.dailyQuizTypes.value);

export const getSelectedThemes = () => membersFromNames(LessonTheme.values, LocalSettings.dailyThemes.value);

export function setSelectedQuizTypes(quizTypes: ReadonlySet<QuizType>): void {
  LocalSettings.dailyQuizTypes.change(namesOfMembers(quizTypes));
}

export function setSelectedThemes(themes: ReadonlySet<LessonTheme>): void {
  LocalSettings.dailyThemes.change(namesOfMembers(themes));
}

export interface DailyChoice {
  readonly eligibleQuizTypes: readonly QuizType[];
  readonly quizTypes: ReadonlySet<QuizType>;
  readonly eligibleThemes: readonly LessonTheme[];
  readonly themes: ReadonlySet<LessonTheme>;
  /** Whether at least one quiz matches the selected quiz types and themes. */
  readonly isEnough: boolean;
}

/**
 * Returns the quiz types and themes that the learner can select, and those that are selected. Selected values that are
 * unavailable stay in the settings, because they can become available when the learner's scores have loaded.
 */
export function useDailyChoice(): DailyChoice {
  const statuses = useStore(lessonStatuses);
  useStore(LocalSettings.dailyQuizTypes);
  useStore(LocalSettings.dailyThemes);
  const eligibleQuizTypes = getEligibleQuizTypes(statuses);
  const quizTypes = allowed(getSelectedQuizTypes(), eligibleQuizTypes);
  const eligibleThemes = getEligibleThemes(statuses, quizTypes);
  const themes = allowed(getSelectedThemes(), eligibleThemes);
  const isEnough = hasEnoughLessons(statuses, quizTypes, themes);
  return { eligibleQuizTypes, quizTypes, eligibleThemes, themes, isEnough };
}

const allowed = <T>(selected: ReadonlySet<T>, eligible: readonly T[]): ReadonlySet<T> =>
  new Set([...selected].filter(value => eligible.includes(value)));

/** Chooses a lesson, quiz type and difficulty for each question of the daily challenge. */
export const drawSlots = ({
  startTime,
  quizTypes,
  themes,
  questionCount,
  balance,
}: RouteProps['dailyQuiz']) =>
  generateDailyQuestions(
    balance,
    todaySeed(startTime),
    lessonStatuses.models,
    questionCount,
    quizTypes,
    themes,
  );

/** Returns the seed for the random questions of a day. The seed is the same all day, and so are the questions. */
export const todaySeed = (now: number) => +startOfDay(new Date(now));
