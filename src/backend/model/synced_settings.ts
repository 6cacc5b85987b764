/** The settings that an account carries from device to device, and how each stands in the learner's record. */
import { LocalSettings, type Setting } from '../settings/local_settings';
import { BoolKey, IntNullKey, type ModelKey, type ModelValues, StringNullKey } from './model_key';
import type { ModelValue } from './model_value';

interface SyncedSetting<T, Held extends T | undefined> {
  readonly key: ModelKey;
  /** Where the value comes from, and goes to on the learner's other devices. */
  readonly setting: Setting<T>;
  read(values: ModelValues): Held;
  /** The column's value; `undefined` when a new record says nothing of the setting. */
  write(value: T | undefined): ModelValue | undefined;
  /** What remains of two copies, of which one leads. */
  merge(leader: Held, follower: Held): Held;
}

/** Missing until the learner chooses. What is missing, or unknown to this version, never wins. */
function chosen<T>(key: StringNullKey | IntNullKey, setting: Setting<T>): SyncedSetting<T, T | undefined> {
  return {
    key,
    setting,
    read(values) {
      const held = key instanceof IntNullKey ? key.valuePositive(values) : key.value(values);
      return held ? setting.form.read(held) : undefined;
    },
    write: value => (value === undefined ? undefined : setting.form.write(value)),
    merge: (leader, follower) => leader ?? follower,
  };
}

const text = <T>(column: string, setting: Setting<T>) => chosen(new StringNullKey(column), setting);
const count = (column: string, setting: Setting<number>) => chosen(new IntNullKey(column, -1), setting);

/** Always there: a record that says nothing of it holds the default. */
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

/** What is done once stays done. */
function deed(column: string, setting: Setting<boolean>): SyncedSetting<boolean, boolean> {
  return { ...flag(column, setting), merge: (leader, follower) => leader || follower };
}

/** In the order of the columns: new ones come last. */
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
  tutorialDone: deed('tutorial_done', LocalSettings.learnTutorialDone),
  actionMode: flag('action_mode', LocalSettings.learnActionMode),
  setupDone: deed('setup_done', LocalSettings.setupDone),
};

type Table = typeof syncedSettings;
export type SyncedSettingName = keyof Table;

/** The values that a record holds. */
export type SyncedValues = { readonly [Name in SyncedSettingName]: ReturnType<Table[Name]['read']> };

// biome-ignore lint/suspicious/noExplicitAny: each has the type of its setting
export const syncedEntries = Object.entries(syncedSettings) as [SyncedSettingName, SyncedSetting<any, any>][];

/** What a learner sees before they sign in stays so until their own record says something else. */
const seenBefore: readonly unknown[] = [LocalSettings.theme, LocalSettings.language];

/** Puts what an account carries back to the defaults on this device. What was done once stays done. */
export function forgetChoices(): void {
  for (const [, { setting, merge }] of syncedEntries)
    if (!seenBefore.includes(setting)) setting.value = merge(setting.init, setting.value);
}

/** To be called when somebody signs in: whoever was here before, they begin with the defaults and their own record. */
export function forgetLastLearner(): void {
  LocalSettings.logoutReset();
  forgetChoices();
}
