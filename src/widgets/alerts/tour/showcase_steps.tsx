/** Steps of all guided tours, with their texts. */

import type { ReactNode } from 'react';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import type { TextKey } from '../../../l10n/text_key';
import { Lesson } from '../../../lessons/lesson';
import { DefaultShowcase, type ShowcaseOptions } from './default_showcase';
import { StepKey } from './tour';

type Texts = AppLocalizations;

const rectangle: ShowcaseOptions = { rectangle: true };

const showcase = (
  step: StepKey,
  title: string,
  description: string,
  child: ReactNode,
  options?: ShowcaseOptions,
) => (
  <DefaultShowcase step={step} title={title} description={description} {...options}>
    {child}
  </DefaultShowcase>
);

/** Creates a step of a guided tour. The returned function wraps the element that the step explains. */
const pageStep =
  (title: TextKey, description: TextKey, options?: ShowcaseOptions) =>
  (texts: Texts, step: StepKey, child: ReactNode) =>
    showcase(step, texts[title], texts[description], child, options);

/** Keys of all steps in the learn page's guided tour. */
const learnKeys = {
  welcome: new StepKey('welcome'),
  row: new StepKey('row'),
  lesson: new StepKey('lesson'),
  recap: new StepKey('recap'),
  challenges: new StepKey('challenges'),
  theory: new StepKey('theory'),
  visual: new StepKey('visual'),
  audio: new StepKey('audio'),
  progress: new StepKey('progress'),
  icons: new StepKey('icons'),
  rank: new StepKey('rank'),
};

/** Creates a step of the learn page's guided tour for a part of the "Note names" lesson card. */
const lessonStep =
  (step: StepKey, title: TextKey, description: TextKey, options = rectangle) =>
  (texts: Texts, lesson: Lesson, child: ReactNode) =>
    lesson === Lesson.noteNames ? showcase(step, texts[title], texts[description], child, options) : child;

export const ShowcaseSteps = {
  dailyTitle: pageStep('dailyTitle', 'showcaseDailyTitleDescription', rectangle),
  dailyQuizTypes: pageStep('enumQuizTypes', 'showcaseDailyQuizTypesDescription', rectangle),
  dailyTopics: pageStep('enumThemes', 'showcaseDailyTopicsDescription', rectangle),
  dailyDifficulty: pageStep('pageSettingsQuizDifficulty', 'showcaseDailyDifficultyDescription', rectangle),
  dailyCount: pageStep('pageSettingsQuizQuestionCount', 'showcaseDailyCountDescription'),

  quizMode: pageStep('showcaseQuizModeTitle', 'showcaseQuizModeDescription'),
  quizDifficulty: pageStep('showcaseQuizDifficultyTitle', 'showcaseQuizDifficultyDescription'),
  quizDuration: pageStep('showcaseQuizDurationTitle', 'showcaseQuizDurationDescription'),
  quizRecap: pageStep('showcaseQuizRecapTitle', 'showcaseQuizRecapDescription'),
  quizTrophies: pageStep('showcaseQuizTrophiesTitle', 'showcaseQuizTrophiesDescription'),
  quizHearts: pageStep('showcaseQuizHeartsTitle', 'showcaseQuizHeartsDescription'),

  /** Explains the menu for the musical key. Its title differs between the library pages: "Root", "Tonic" or "Key". */
  libraryRoot: (texts: Texts, step: StepKey, child: ReactNode, title: string) =>
    showcase(step, title, texts.showcaseLibraryRootDescription, child),
  libraryPresets: pageStep('pageLibraryMenuPresets', 'showcaseLibraryPresetsDescription'),
  libraryToggles: pageStep('showcaseLibraryTogglesTitle', 'showcaseLibraryTogglesDescription'),
  libraryRandom: pageStep('showcaseLibraryRandomTitle', 'showcaseLibraryRandomDescription'),
  libraryPowerUser: pageStep('showcaseLibraryPowerUserTitle', 'showcaseLibraryPowerUserDescription'),
  libraryPalette: pageStep('showcaseLibraryPaletteTitle', 'showcaseLibraryPaletteDescription'),
  libraryFilters: pageStep('pageLibraryMenuFilters', 'showcaseLibraryFiltersDescription'),
  librarySort: pageStep('pageLibraryGroupBy', 'showcaseLibrarySortDescription'),
  libraryProgressionChords: pageStep(
    'showcaseLibraryProgressionChordsTitle',
    'showcaseLibraryProgressionChordsDescription',
  ),
  libraryFavorite: pageStep('showcaseLibraryFavoriteTitle', 'showcaseLibraryFavoriteDescription'),

  lessonWelcome: (texts: Texts, child: ReactNode) =>
    showcase(
      learnKeys.welcome,
      texts.showcaseLessonWelcomeTitle,
      texts.showcaseLessonWelcomeDescription,
      child,
      rectangle,
    ),
  lessonRow: lessonStep(learnKeys.row, 'showcaseLessonRowTitle', 'showcaseLessonRowDescription'),
  lessonLesson: lessonStep(learnKeys.lesson, 'showcaseLessonLessonTitle', 'showcaseLessonLessonDescription'),
  lessonRecap: (texts: Texts, lesson: Lesson, fastLearner: boolean, child: ReactNode) =>
    (fastLearner ? lessonSummary : lessonRecap)(texts, lesson, child),
  lessonChallenges: lessonStep(
    learnKeys.challenges,
    'showcaseLessonChallengesTitle',
    'showcaseLessonChallengesDescription',
    { rectangle: true, targetAlignment: 0.2 },
  ),
  lessonTheory: lessonStep(learnKeys.theory, 'pageLessonTheoryQuiz', 'showcaseLessonTheoryDescription'),
  lessonVisual: lessonStep(learnKeys.visual, 'pageLessonVisualQuiz', 'showcaseLessonVisualDescription'),
  lessonAudio: lessonStep(learnKeys.audio, 'pageLessonAudioQuiz', 'showcaseLessonAudioDescription'),
  lessonProgress: (texts: Texts, lesson: Lesson, fastLearner: boolean, child: ReactNode) =>
    (fastLearner ? fastProgress : progress)(texts, lesson, child),
  lessonIcons: lessonStep(learnKeys.icons, 'showcaseLessonIconsTitle', 'showcaseLessonIconsDescription', {
    rectangle: true,
    targetAlignment: 0.5,
  }),
  lessonRank: (texts: Texts, child: ReactNode) =>
    showcase(learnKeys.rank, texts.showcaseLessonRankTitle, texts.showcaseLessonRankDescription, child),

  fastLearnSummary: pageStep('pageSettingsFastLearnerMode', 'showcaseFastLearnSummary', {
    rectangle: true,
    extraBottomPadding: true,
  }),
  fastLearnLesson: pageStep('pageLessonLesson', 'showcaseFastLearnLesson'),

  /** Returns the step at which the learn page's guided tour expands a lesson card. */
  lessonExpandKey: (fastLearner: boolean): StepKey => (fastLearner ? learnKeys.recap : learnKeys.lesson),
  /** Step about the lesson progress. At this step, the learn page's guided tour collapses the lesson card again. */
  lessonProgressKey: learnKeys.progress,
};

const lessonRecap = lessonStep(learnKeys.recap, 'pageLessonRecap', 'showcaseLessonRecapDescription');
const lessonSummary = lessonStep(
  learnKeys.recap,
  'pageLessonSummary',
  'showcaseLessonFastLearnerDescription',
);
const progress = lessonStep(
  learnKeys.progress,
  'showcaseLessonProgressTitle',
  'showcaseLessonProgressDescription',
  {},
);
const fastProgress = lessonStep(
  learnKeys.progress,
  'showcaseLessonProgressTitle',
  'showcaseLessonProgressDescriptionAlt',
  {},
);

/** Returns the steps of the learn page's guided tour. Fast learners skip the lessons, so their tour has one step less. */
export function learnShowcaseKeys(fastLearner: boolean): readonly StepKey[] {
  return Object.values(learnKeys).filter(key => !fastLearner || key !== learnKeys.lesson);
}
