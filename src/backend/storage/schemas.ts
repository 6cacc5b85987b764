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
 * Every kind of record, in the order in which tables are made and data is walked. New ones come last: in a damaged
 * database that no longer says where its tables lie, they are looked for where a new one has them.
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
