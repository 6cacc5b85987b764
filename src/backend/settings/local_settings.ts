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
import { tellNotSaved } from '../storage_notice';
import { GuitarSynthType } from './guitar_synth_type';
import { choice, flag, integer, Setting, text, time } from './setting';
import { ThemeMode } from './theme_mode';

export { Setting };

function deviceLanguage(): string {
  const language = currentLanguage();
  return supportedLanguages.includes(language) ? language : 'en';
}

/** The first built-in preset of every library page, by the English name that identifies it in any language. */
export const DEFAULT_PRESET = 'Default';

/**
 * In the order in which they load. They belong to this device and stay, whoever signs in. Those that belong to a learner
 * are carried by accounts, which `synced_settings.ts` says, or put back by `logoutReset`.
 */
const settings = {
  theme: choice('general.theme', ThemeMode.values, ThemeMode.light),
  /** A language code such as "fr" or "zh_Hant". */
  language: text('general.language', deviceLanguage()),
  powerUser: flag('general.powerUser', false),
  /** Where the learner chose to keep records; says which client to restore at start. */
  backend: choice('general.backend', BackendType.values, BackendType.unset),
  lessonSort: choice('general.lessonSort', LessonSort.values, LessonSort.tier),
  /** The account's persisted sign-in. */
  pocketbaseAuth: text('general.pocketbaseAuth', ''),
  guitarSynth: choice('general.synth', GuitarSynthType.values, GuitarSynthType.folk),
  /** 0 to 127, like the drones'. */
  guitarVolume: integer('general.volume', 108),
  guitarDroneVolume: integer('general.dromeVolume', 127),
  notificationsEnable: flag('notifications.enable', false),
  /** The reminder's time of day: only hour and minute count. */
  notificationsTime: time('notifications.time', new Date(2099, 0, 1, 18, 30)),
  notificationsAsked: flag('notifications.asked', false),
  /** Returns from a library item page; above 4 a store review may be asked. */
  libraryViewCount: integer('analytics.libraryViewCount', 0),
  /** The version (major.minor) whose changelog the learner last opened. */
  lastSeenVersion: text('analytics.lastSeenVersion', ''),
  consentCrashReport: flag('consent.crashReport', true),
  /** The account whose reset, or deletion, waits for a final confirmation. */
  accountReset: text('account.reset', ''),
  accountDelete: text('account.delete', ''),
  /** See `unfinishedReset`. */
  accountUnfinishedReset: text('account.unfinishedReset', ''),
  showedReview: flag('onetime.review', false),
  showedReview2: flag('onetime.review2', false),
  showedReview3: flag('onetime.review3', false),
  /** Of the last review prompt, in milliseconds since the epoch. */
  showedReviewTime: integer('onetime.reviewTime', 0),
  showedOnboarding: flag('onetime.onboarding', false),
  showedFastLearnInRecap: flag('onetime.fastLearnRecap', false),
  setupDone: flag('onetime.setupDone', false),
  /** Whether the learner knows that the browser may clear what is saved. */
  toldMayBeCleared: flag('storage.toldMayBeCleared', false),
  learnLastViewedLesson: choice('learn.lastViewedLesson', Lesson.values, Lesson.diagramBasics),
  /** The learner's progress as it was last known, for the first moment of a start. */
  knownProgress: text('learn.knownProgress', ''),
  learnTutorialDone: flag('learn.tutorialDone', false),
  /** The fast learner mode: recaps and quizzes without the chapters. */
  learnActionMode: flag('learn.actionMode', false),
  diagramRootHighlight: choice(
    'diagrams.rootHighlight',
    DiagramRootHighlight.values,
    DiagramRootHighlight.all,
  ),
  diagramHints: choice('diagrams.hints', DiagramHint.values, DiagramHint.intervals),
  diagramShowLegend: flag('diagrams.showLegend', false),
  /** True: diagrams stand upright; false: they lie. */
  diagramOrientation: flag('diagrams.orientation', true),
  diagramLefty: flag('diagrams.lefty', false),
  /** Diagrams side by side, like the other row sizes. */
  chordRowSize: integer('chords.rowSize', 3),
  /** The name of the preset that the page opens with: a saved one's, or a built-in one's in English. */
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
  /** Names joined by commas ("theory,audio"), like the themes; empty when none is chosen. */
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
      tellNotSaved(error);
    },
    () => LocalSettings.onClosed?.(),
  );
}

let preferences: Preferences | undefined;

/** The app's whole configuration. Before `loadSettings` every setting holds its default and stores nothing. */
export const LocalSettings = {
  ...settings,

  /** Called when the browser has closed the settings' database, as it does when it clears everything. */
  onClosed: undefined as (() => void) | undefined,

  /** What the settings are kept in, once they have loaded. */
  get preferences(): Preferences | undefined {
    return preferences;
  },

  /** Loads every setting, also when one can't be read: that one keeps its default, and the error comes last. */
  async loadSettings(opened: Preferences = devicePreferences()): Promise<void> {
    preferences = opened;
    const errors: unknown[] = [];
    await opened.load().catch(error => {
      tellNotSaved(error);
      errors.push(error);
    });
    const { pocketbaseAuth } = settings;
    const sealed = await sealedEntry(opened, pocketbaseAuth.key);
    for (const setting of Object.values(settings)) {
      try {
        setting.reload(setting === pocketbaseAuth ? sealed : opened);
      } catch (error) {
        errors.push(new Error(`Setting ${setting.key} keeps its default`, { cause: error }));
      }
    }
    if (errors.length === 1) throw errors[0];
    if (errors.length > 1) throw new AggregateError(errors, `${errors.length} settings keep their defaults`);
  },

  /** Leaves what is stored to another window until the next `loadSettings`: what is late here would undo its changes. */
  release(): void {
    for (const setting of Object.values(settings)) setting.release();
  },

  /** What a sign-out puts back. */
  logoutReset(): void {
    settings.learnTutorialDone.value = false;
    settings.learnLastViewedLesson.value = Lesson.diagramBasics;
    settings.powerUser.value = false;
    settings.setupDone.value = false;
    settings.dailyQuizTypes.value = '';
    settings.dailyThemes.value = '';
  },
};
