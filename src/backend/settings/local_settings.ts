import { currentLanguage, supportedLanguages } from '../../l10n/locale';
import { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { LOG } from '../../platform/logger';
import { BrowserPreferences, type Preferences } from '../../platform/preferences';
import { sealedEntry } from '../../platform/sealed_entry';
import { DailyBalance } from '../../quizzes/daily_balance';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { BackendType } from '../backend_type';
import { showNotSaved } from '../storage_notice';
import { GuitarSynthType } from './guitar_synth_type';
import { choice, flag, integer, Setting, text, timeOfDay } from './setting';
import { ThemeMode } from './theme_mode';

export { Setting };

function deviceLanguage(): string {
  const language = currentLanguage();
  return supportedLanguages.includes(language) ? language : 'en';
}

/** English name of the first built-in preset on every library page. Stored settings use it in all languages. */
export const DEFAULT_PRESET = 'Default';

/**
 * All settings, in the order in which they load. Most settings belong to the device and stay when the learner signs
 * out. The others belong to the learner: see `synced_settings.ts` and `logoutReset`.
 */
const settings = {
  theme: choice('general.theme', ThemeMode.values, ThemeMode.light),
  /** Language code such as "fr" or "zh_Hant". */
  language: text('general.language', deviceLanguage()),
  powerUser: flag('general.powerUser', false),
  /** Place where the learner has chosen to store records: in an account or only on this device. */
  backend: choice('general.backend', BackendType.values, BackendType.unset),
  lessonSort: choice('general.lessonSort', LessonSort.values, LessonSort.tier),
  /** Token and user data of the signed-in account, as JSON. Empty if nobody is signed in. */
  pocketbaseAuth: text('general.pocketbaseAuth', ''),
  guitarSynth: choice('general.synth', GuitarSynthType.values, GuitarSynthType.folk),
  /** Volume from 0 to 127. */
  guitarVolume: integer('general.volume', 108),
  guitarDroneVolume: integer('general.dromeVolume', 127),
  notificationsEnable: flag('notifications.enable', false),
  /** Time of the daily reminder, such as "18:30". */
  notificationsTime: timeOfDay('notifications.time', '18:30'),
  notificationsAsked: flag('notifications.asked', false),
  /** Number of times that the learner has come back from a library page. After 4 the app may ask for a store review. */
  libraryViewCount: integer('analytics.libraryViewCount', 0),
  /** Version (major.minor) whose changelog the learner last opened. */
  lastSeenVersion: text('analytics.lastSeenVersion', ''),
  consentCrashReport: flag('consent.crashReport', true),
  /** Account for which the learner requested a reset but hasn't given the final confirmation. */
  accountReset: text('account.reset', ''),
  /** Account for which the learner requested the deletion but hasn't given the final confirmation. */
  accountDelete: text('account.delete', ''),
  /** Account whose reset has started but isn't complete on the server: see `unfinished_reset.ts`. */
  accountUnfinishedReset: text('account.unfinishedReset', ''),
  showedReview: flag('onetime.review', false),
  showedReview2: flag('onetime.review2', false),
  showedReview3: flag('onetime.review3', false),
  /** Time of the last review request, in milliseconds since the epoch. */
  showedReviewTime: integer('onetime.reviewTime', 0),
  showedOnboarding: flag('onetime.onboarding', false),
  showedFastLearnInRecap: flag('onetime.fastLearnRecap', false),
  setupDone: flag('onetime.setupDone', false),
  /** True after the learner has seen the notice that the browser may delete saved data. */
  toldMayBeCleared: flag('storage.toldMayBeCleared', false),
  learnLastViewedLesson: choice('learn.lastViewedLesson', Lesson.values, Lesson.diagramBasics),
  /** Copy of the learner's progress, shown at start until the database is open. */
  knownProgress: text('learn.knownProgress', ''),
  learnTutorialDone: flag('learn.tutorialDone', false),
  /** Fast learner mode, with recaps and quizzes but without chapters. */
  learnActionMode: flag('learn.actionMode', false),
  diagramRootHighlight: choice(
    'diagrams.rootHighlight',
    DiagramRootHighlight.values,
    DiagramRootHighlight.all,
  ),
  diagramHints: choice('diagrams.hints', DiagramHint.values, DiagramHint.intervals),
  diagramShowLegend: flag('diagrams.showLegend', false),
  /** True for vertical diagrams, false for horizontal ones. */
  diagramOrientation: flag('diagrams.orientation', true),
  diagramLefty: flag('diagrams.lefty', false),
  /** Number of diagrams in a row of the chord library. */
  chordRowSize: integer('chords.rowSize', 3),
  /**
   * Name of the preset that is selected when the chord library opens. Built-in presets are stored by their English
   * name.
   */
  chordStartupPreset: text('chords.startupPreset', DEFAULT_PRESET),
  chordExpandTypes: flag('chords.expandTypes', false),
  chordExpandFilters: flag('chords.expandFilters', false),
  arpeggioRowSize: integer('arpeggios.rowSize', 3),
  arpeggioStartupPreset: text('arpeggios.startupPreset', DEFAULT_PRESET),
  arpeggioExpandTypes: flag('arpeggios.expandTypes', false),
  arpeggioExpandPositions: flag('arpeggios.expandPositions', false),
  scaleRowSize: integer('scales.rowSize', 3),
  scaleStartupPreset: text('scales.startupPreset', DEFAULT_PRESET),
  scaleExpandTypes: flag('scales.expandTypes', false),
  scaleExpandPositions: flag('scales.expandPositions', false),
  progressionRowSize: integer('progressions.rowSize', 4),
  progressionStartupPreset: text('progressions.startupPreset', DEFAULT_PRESET),
  quizQuestionCount: integer('quiz.questionCount', 10),
  quizDifficulty: choice('quiz.difficulty', QuizDifficulty.values, QuizDifficulty.incremental),
  quizShowExplanation: choice(
    'quiz.showExplanation',
    QuizShowExplanation.values,
    QuizShowExplanation.onError,
  ),
  quizChallenge: flag('quiz.challenge', true),
  quizSoundEffects: flag('quiz.sound', true),
  /** Names of the chosen quiz types, such as "theory,audio". Empty if the learner hasn't chosen any. */
  dailyQuizTypes: text('daily.quizTypes', ''),
  dailyThemes: text('daily.themes', ''),
  dailyQuestionCount: integer('daily.questionCount', 30),
  dailyBalance: choice('daily.balance', DailyBalance.values, DailyBalance.balanced),
  dailyOverlayShown: flag('daily.overlayShown', false),
};

function devicePreferences(): Preferences {
  return new BrowserPreferences(
    error => {
      LOG.warning('Settings are not saved', error);
      showNotSaved(error);
    },
    () => LocalSettings.onClosed?.(),
  );
}

let preferences: Preferences | undefined;

/** All settings of the app. Until `loadSettings` is called, they have their defaults and changes aren't saved. */
export const LocalSettings = {
  ...settings,

  /** Called when the browser closes the settings database, which happens when it deletes all saved data. */
  onClosed: undefined as (() => void) | undefined,

  /**
   * Loads all settings. If a setting can't be read, it keeps its default, and the error is thrown after the other
   * settings have loaded.
   */
  async loadSettings(opened: Preferences = devicePreferences()): Promise<void> {
    preferences = opened;
    const errors: unknown[] = [];
    await opened.load().catch(error => {
      showNotSaved(error);
      errors.push(error);
    });
    const { pocketbaseAuth } = settings;
    const sealed = await sealedEntry(opened, pocketbaseAuth.key);
    for (const setting of Object.values(settings)) {
      try {
        setting.reload(setting === pocketbaseAuth ? sealed : opened);
      } catch (error) {
        errors.push(
          new Error(`Setting ${setting.key} could not be read and keeps its default`, { cause: error }),
        );
      }
    }
    if (errors.length === 1) throw errors[0];
    if (errors.length > 1)
      throw new AggregateError(errors, `${errors.length} settings could not be read and keep their defaults`);
  },

  /**
   * Stops saving settings until the next `loadSettings` or `saveAgain`, because another window has taken over the
   * database. Late changes from this window would overwrite newer settings.
   */
  release(): void {
    for (const setting of Object.values(settings)) setting.release();
  },

  /** Saves all settings of this window again after the browser has deleted them. */
  async saveAgain(): Promise<void> {
    for (const setting of Object.values(settings)) setting.resume();
    // Encrypts the sign-in again, because the browser has also deleted the encryption key.
    settings.pocketbaseAuth.save();
    await preferences?.store();
  },

  /** Resets the personal settings that would otherwise stay on this device for the next learner. */
  logoutReset(): void {
    settings.learnTutorialDone.restore(false);
    settings.learnLastViewedLesson.restore(Lesson.diagramBasics);
    settings.powerUser.restore(false);
    settings.setupDone.restore(false);
    settings.dailyQuizTypes.restore('');
    settings.dailyThemes.restore('');
  },
};
