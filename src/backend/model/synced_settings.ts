/** Table of the settings that an account synchronises between devices, with the column and merge rule of each. */
import { LocalSettings, type Setting } from '../settings/local_settings';
import { BoolKey, IntNullKey, type ModelKey, type ModelValues, StringNullKey } from './model_key';
import type { ModelValue } from './model_value';

interface SyncedSetting<T, Stored extends T | undefined> {
  readonly key: ModelKey;
  /** Setting on this device that is synchronised with the account. */
  readonly setting: Setting<T>;
  read(values: ModelValues): Stored;
  /** Converts the setting's value to a database value. If the result is undefined, the default value is stored. */
  write(value: T | undefined): ModelValue | undefined;
  /** Merges two values of the setting, such as the values from two devices. The value `leader` has priority. */
  merge(leader: Stored, follower: Stored): Stored;
}

/**
 * Synchronises a setting that has no value until the learner chooses one. A missing or unknown value never replaces a
 * chosen value.
 */
function chosen<T>(key: StringNullKey | IntNullKey, setting: Setting<T>): SyncedSetting<T, T | undefined> {
  return {
    key,
    setting,
    read(values) {
      const stored = key instanceof IntNullKey ? key.valuePositive(values) : key.value(values);
      return stored ? setting.form.read(stored) : undefined;
    },
    write: value => (value === undefined ? undefined : setting.form.write(value)),
    merge: (leader, follower) => leader ?? follower,
  };
}

const text = <T>(column: string, setting: Setting<T>) => chosen(new StringNullKey(column), setting);
const count = (column: string, setting: Setting<number>) => chosen(new IntNullKey(column, -1), setting);

/** Synchronises an on/off setting. */
function flag(column: string, setting: Setting<boolean>): SyncedSetting<boolean, boolean> {
  const key = new BoolKey(column, setting.init);
  return {
    key,
    setting,
    read: values => key.value(values),
    write: value => value,
    merge: leader => leader,
  };
}

/** Synchronises an on/off setting that stays on once any device has turned it on, such as a finished tutorial. */
function milestone(column: string, setting: Setting<boolean>): SyncedSetting<boolean, boolean> {
  return { ...flag(column, setting), merge: (leader, follower) => leader || follower };
}

/** Settings that accounts synchronise, in the order of the database columns. Add new settings at the end. */
export const syncedSettings = {
  theme: text('theme', LocalSettings.theme),
  language: text('language', LocalSettings.language),
  chordStartup: text('chord_startup', LocalSettings.chordStartupPreset),
  arpeggioStartup: text('arpeggio_startup', LocalSettings.arpeggioStartupPreset),
  scaleStartup: text('scale_startup', LocalSettings.scaleStartupPreset),
  progressionStartup: text('progression_startup', LocalSettings.progressionStartupPreset),
  quizLength: count('quiz_length', LocalSettings.quizQuestionCount),
  quizDifficulty: text('quiz_difficulty', LocalSettings.quizDifficulty),
  quizExplanation: text('quiz_explanation', LocalSettings.quizShowExplanation),
  guitarSynthType: text('guitar_synth', LocalSettings.guitarSynth),
  consentCrashReport: flag('consent_crash_report', LocalSettings.consentCrashReport),
  diagramLefty: flag('diagram_lefty', LocalSettings.diagramLefty),
  tutorialDone: milestone('tutorial_done', LocalSettings.learnTutorialDone),
  actionMode: flag('action_mode', LocalSettings.learnActionMode),
  setupDone: milestone('setup_done', LocalSettings.setupDone),
};

type Table = typeof syncedSettings;
export type SyncedSettingName = keyof Table;

/** Object with a value for each synchronised setting. */
export type SyncedValues = { readonly [Name in SyncedSettingName]: ReturnType<Table[Name]['read']> };

// biome-ignore lint/suspicious/noExplicitAny: each has the type of its setting
export const syncedEntries = Object.entries(syncedSettings) as [SyncedSettingName, SyncedSetting<any, any>][];

/** Settings that already apply on the sign-in page. They aren't reset to their defaults when the learner signs in. */
const usedBeforeSignIn: readonly unknown[] = [LocalSettings.theme, LocalSettings.language];

/**
 * Resets the synchronised settings on this device to their defaults. Keeps the theme, the language and completed steps
 * such as the tutorial.
 */
export function resetSyncedSettings(): void {
  for (const [, { setting, merge }] of syncedEntries)
    if (!usedBeforeSignIn.includes(setting)) setting.restore(merge(setting.init, setting.value));
}

/**
 * Resets the previous learner's settings at a sign-in. The new learner starts with the defaults until their own
 * settings are loaded.
 */
export function forgetLastLearner(): void {
  LocalSettings.logoutReset();
  resetSyncedSettings();
}
