/** Changes in each version of the app, newest first. */

import type { LessonTexts } from '../../l10n/lesson_texts';
import type { TextKey } from '../../l10n/text_key';

/**
 * These names are the keys of the icon and colour tables in changelog.tsx, so both tables need an
 * entry for each name.
 */
export type ChangeType = 'added' | 'fixed' | 'upcoming';

/**
 * The changelog page shows one card for each release. It uses `version` as the heading and as the
 * React key, so two releases can't share a version. `date` stays plain text here, and the page
 * parses and formats it for the learner's language.
 */
export interface Release {
  /** Major and minor version, such as "1.8". */
  readonly version: string;
  /** Date on which this version of the app was released, such as "2026-05-03". */
  readonly date: string;
  /**
   * Pairs of a change type and the key of a text, not the text itself, so that the page can look
   * up the translation. `TextKey<LessonTexts>` ties each key to the lesson texts. A key may appear
   * only once in a release, because it also identifies the row.
   */
  readonly changes: readonly (readonly [ChangeType, TextKey<LessonTexts>])[];
}

/**
 * Has the type of a release's `changes`, but no version or date, because nothing here is released
 * yet. When such a change ships, its entry belongs in a release below, with the type `added` or
 * `fixed`.
 */
export const upcoming: Release['changes'] = [
  ['upcoming', 'changelogUpcomingCustomChallenges'],
  ['upcoming', 'changelogUpcomingProgressions'],
];

/**
 * The page doesn't sort, so a new release must go at the top, and the changes of a release appear
 * in the order written here, with additions before fixes. The number in the keys follows the
 * version: the texts of 1.8 start with `changelog10800`, and those of 1.0 with `changelog10000`.
 */
export const releases: readonly Release[] = [
  {
    version: '1.8',
    date: '2026-05-03',
    changes: [
      ['added', 'changelog10800ScaleAudioChallenges'],
      ['fixed', 'changelog10800AudioFixes'],
      ['fixed', 'changelog10800StabilityFixes'],
    ],
  },
  {
    version: '1.7',
    date: '2026-04-05',
    changes: [
      ['added', 'changelog10700DailyChallenge'],
      ['added', 'changelog10700SetupWizard'],
      ['added', 'changelog10700FastLearnerMode'],
      ['fixed', 'changelog10700BugFixes'],
    ],
  },
  {
    version: '1.6',
    date: '2026-02-26',
    changes: [
      ['added', 'changelog10600UIRedesign'],
      ['added', 'changelog10600StreakRestDays'],
      ['fixed', 'changelog10600DataTransferFix'],
    ],
  },
  {
    version: '1.5',
    date: '2026-02-04',
    changes: [
      ['added', 'changelog10500LearnPageRehaul'],
      ['added', 'changelog10500ChallengeCompletion'],
      ['added', 'changelog10500InteractiveAnimations'],
      ['added', 'changelog10500QuizAudioFeedback'],
      ['added', 'changelog10500NewLanguages'],
      ['fixed', 'changelog10500BugFixes'],
    ],
  },
  {
    version: '1.4',
    date: '2025-12-20',
    changes: [
      ['added', 'changelog10400AddedArpeggios'],
      ['added', 'changelog10400AddedDailyReminderNotifications'],
      ['fixed', 'changelog10400FixedImproveStartupTime'],
      ['fixed', 'changelog10400FixedImproveGermanTranslation'],
      ['fixed', 'changelog10400FixedConnectionIssuesOlderDevices'],
    ],
  },
  {
    version: '1.3',
    date: '2025-10-25',
    changes: [
      ['added', 'changelog10300AddedLeftHandedDiagrams'],
      ['added', 'changelog10300AddedBetterDarkThemeContrast'],
      ['added', 'changelog10300AddedIncreasedDroneAudioVolume'],
      ['fixed', 'changelog10300FixedTranslationIssues'],
      ['fixed', 'changelog10300FixedCleanerAudioTransitions'],
    ],
  },
  {
    version: '1.2',
    date: '2025-10-19',
    changes: [
      ['added', 'changelog10200Translations'],
      ['added', 'changelog10200GuitarVolume'],
    ],
  },
  {
    version: '1.1',
    date: '2025-09-28',
    changes: [
      ['added', 'changelog10100TabletLayout'],
      ['added', 'changelog10100QuizTutorial'],
      ['added', 'changelog10100TransferLocalData'],
      ['added', 'changelog10100ChallengeFeedback'],
      ['fixed', 'changelog10100FontInconsistencies'],
      ['fixed', 'changelog10100WrongStreakComputation'],
    ],
  },
  {
    version: '1.0',
    date: '2025-09-12',
    changes: [
      ['added', 'changelog10000DiagramsLessons'],
      ['added', 'changelog10000NotesLessonsAndQuizzes'],
      ['added', 'changelog10000ChordsLessonsAndQuizzes'],
      ['added', 'changelog10000ScalesLessonsAndQuizzes'],
      ['added', 'changelog10000IntervalsLessonsAndQuizzes'],
      ['added', 'changelog10000ChordLibrary'],
      ['added', 'changelog10000ScaleLibrary'],
      ['added', 'changelog10000ArpeggioLibrary'],
      ['added', 'changelog10000ProgressionLibrary'],
      ['added', 'changelog10000LibraryPowerUserMode'],
      ['added', 'changelog10000ActivityCalendarAndStats'],
      ['added', 'changelog10000EnglishAndFrenchLanguages'],
      ['added', 'changelog10000LightAndDarkMode'],
      ['added', 'changelog10000GuitarSynthesizer'],
    ],
  },
];
