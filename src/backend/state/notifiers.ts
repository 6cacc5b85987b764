/** Lists of the learner's records, and the learner's settings. All pages share these objects. */
import { ArpeggioPreset } from '../model/arpeggio_preset';
import { ChordPreset } from '../model/chord_preset';
import { DailyActivity } from '../model/daily_activity';
import { LessonStatus } from '../model/lesson_status';
import { ProgressionPreset } from '../model/progression_preset';
import { QuizActivity } from '../model/quiz_activity';
import { ScalePreset } from '../model/scale_preset';
import { ListNotifier } from './list_notifier';
import { SettingsNotifier } from './settings_notifier';

export const lessonStatuses = new ListNotifier(LessonStatus.modelSchema, true);

/** Finished lesson quizzes, the oldest first. */
export const quizActivities = new ListNotifier(
  QuizActivity.modelSchema,
  true,
  new Map([[QuizActivity.timestampKey, true]]),
);

export const dailyActivities = new ListNotifier(
  DailyActivity.modelSchema,
  true,
  new Map([[DailyActivity.dateKey, true]]),
);

// Presets aren't loaded at a sign-in. Each library page loads its own presets when it opens.
export const chordPresets = new ListNotifier(ChordPreset.modelSchema, false);
export const arpeggioPresets = new ListNotifier(ArpeggioPreset.modelSchema, false);
export const scalePresets = new ListNotifier(ScalePreset.modelSchema, false);
export const progressionPresets = new ListNotifier(ProgressionPreset.modelSchema, false);

export const settingsNotifier = new SettingsNotifier();
