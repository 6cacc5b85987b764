import { ArpeggioPreset } from '../model/arpeggio_preset';
import { ChordPreset } from '../model/chord_preset';
import { DailyActivity } from '../model/daily_activity';
import { LessonStatus } from '../model/lesson_status';
import type { AnyModel } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { ProgressionPreset } from '../model/progression_preset';
import { QuizActivity } from '../model/quiz_activity';
import { RemoteSettings } from '../model/remote_settings';
import { ScalePreset } from '../model/scale_preset';

/**
 * All kinds of records. The tables are created in this order. Add new kinds at the end: a damaged database can only be
 * repaired if its tables have the same positions as in a new database.
 */
export const schemas: readonly ModelSchema<AnyModel>[] = [
  LessonStatus.modelSchema,
  QuizActivity.modelSchema,
  DailyActivity.modelSchema,
  ChordPreset.modelSchema,
  ArpeggioPreset.modelSchema,
  ScalePreset.modelSchema,
  ProgressionPreset.modelSchema,
  RemoteSettings.modelSchema,
];
