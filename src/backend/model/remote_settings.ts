import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { GuitarSynthType } from '../settings/guitar_synth_type';
import { LocalSettings } from '../settings/local_settings';
import { ThemeMode } from '../settings/theme_mode';
import { Model } from './model';
import { BoolKey, IntNullKey, type ModelValues, StringNullKey } from './model_key';
import { ModelSchema } from './model_schema';

const keys = {
  theme: new StringNullKey('theme'),
  language: new StringNullKey('language'),
  chordStartup: new StringNullKey('chord_startup'),
  arpeggioStartup: new StringNullKey('arpeggio_startup'),
  scaleStartup: new StringNullKey('scale_startup'),
  progressionStartup: new StringNullKey('progression_startup'),
  quizLength: new IntNullKey('quiz_length', -1),
  quizDifficulty: new StringNullKey('quiz_difficulty'),
  quizExplanation: new StringNullKey('quiz_explanation'),
  guitarSynthType: new StringNullKey('guitar_synth'),
  consentCrashReport: new BoolKey('consent_crash_report', true),
  diagramLefty: new BoolKey('diagram_lefty', false),
  tutorialDone: new BoolKey('tutorial_done', false),
  actionMode: new BoolKey('action_mode', false),
  setupDone: new BoolKey('setup_done', false),
};

/** The settings that an account carries from device to device. */
export interface SyncedSettings {
  readonly theme?: ThemeMode | undefined;
  readonly language?: string | undefined;
  readonly chordStartup?: string | undefined;
  readonly arpeggioStartup?: string | undefined;
  readonly scaleStartup?: string | undefined;
  readonly progressionStartup?: string | undefined;
  readonly quizLength?: number | undefined;
  readonly quizDifficulty?: QuizDifficulty | undefined;
  readonly quizExplanation?: QuizShowExplanation | undefined;
  readonly guitarSynthType?: GuitarSynthType | undefined;
  readonly consentCrashReport?: boolean | undefined;
  readonly diagramLefty?: boolean | undefined;
  readonly tutorialDone?: boolean | undefined;
  readonly actionMode?: boolean | undefined;
  readonly setupDone?: boolean | undefined;
}

/**
 * A learner's one record of synced settings. To change one, save a record that holds only that one: the others
 * keep their stored values, save for the truth values, which come from this device.
 */
export class RemoteSettings extends Model<RemoteSettings> implements SyncedSettings {
  static readonly keys = keys;

  static readonly modelSchema: ModelSchema<RemoteSettings> = new ModelSchema(
    'settings',
    Object.values(keys),
    values => new RemoteSettings(values),
  );

  readonly theme: ThemeMode | undefined;
  readonly language: string | undefined;
  readonly chordStartup: string | undefined;
  readonly arpeggioStartup: string | undefined;
  readonly scaleStartup: string | undefined;
  readonly progressionStartup: string | undefined;
  readonly quizLength: number | undefined;
  readonly quizDifficulty: QuizDifficulty | undefined;
  readonly quizExplanation: QuizShowExplanation | undefined;
  readonly guitarSynthType: GuitarSynthType | undefined;
  readonly consentCrashReport: boolean;
  readonly diagramLefty: boolean;
  readonly tutorialDone: boolean;
  readonly actionMode: boolean;
  readonly setupDone: boolean;

  constructor(from: ModelValues | SyncedSettings = {}) {
    super(isValues(from) ? from : valuesOf(from));
    const { values } = this;
    this.theme = keys.theme.valueEnum(values, ThemeMode.values);
    this.language = keys.language.value(values) || undefined;
    this.chordStartup = keys.chordStartup.value(values) || undefined;
    this.arpeggioStartup = keys.arpeggioStartup.value(values) || undefined;
    this.scaleStartup = keys.scaleStartup.value(values) || undefined;
    this.progressionStartup = keys.progressionStartup.value(values) || undefined;
    this.quizLength = keys.quizLength.valuePositive(values);
    this.quizDifficulty = keys.quizDifficulty.valueEnum(values, QuizDifficulty.values);
    this.quizExplanation = keys.quizExplanation.valueEnum(values, QuizShowExplanation.values);
    this.guitarSynthType = keys.guitarSynthType.valueEnum(values, GuitarSynthType.values);
    this.consentCrashReport = keys.consentCrashReport.value(values);
    this.diagramLefty = keys.diagramLefty.value(values);
    this.tutorialDone = keys.tutorialDone.value(values);
    this.actionMode = keys.actionMode.value(values);
    this.setupDone = keys.setupDone.value(values);
  }

  get schema(): ModelSchema<RemoteSettings> {
    return RemoteSettings.modelSchema;
  }

  /** Field by field: what is missing never wins, then the copy written later does, this one on a tie. */
  override merge(other: RemoteSettings | undefined): RemoteSettings {
    if (!other) return this.clone();
    const leads = this.updated === 0 || this.updated >= other.updated;
    const [leader, follower] = leads ? [this, other] : [other, this];
    return new RemoteSettings({
      theme: leader.theme ?? follower.theme,
      language: leader.language ?? follower.language,
      chordStartup: leader.chordStartup ?? follower.chordStartup,
      arpeggioStartup: leader.arpeggioStartup ?? follower.arpeggioStartup,
      scaleStartup: leader.scaleStartup ?? follower.scaleStartup,
      progressionStartup: leader.progressionStartup ?? follower.progressionStartup,
      quizLength: leader.quizLength ?? follower.quizLength,
      quizDifficulty: leader.quizDifficulty ?? follower.quizDifficulty,
      quizExplanation: leader.quizExplanation ?? follower.quizExplanation,
      guitarSynthType: leader.guitarSynthType ?? follower.guitarSynthType,
      consentCrashReport: leader.consentCrashReport,
      diagramLefty: leader.diagramLefty,
      actionMode: leader.actionMode,
      // What is done once stays done.
      tutorialDone: this.tutorialDone || other.tutorialDone,
      setupDone: this.setupDone || other.setupDone,
    });
  }
}

function isValues(from: ModelValues | SyncedSettings): from is ModelValues {
  return from instanceof Map;
}

function valuesOf(settings: SyncedSettings): ModelValues {
  return RemoteSettings.modelSchema.valuesOf(
    settings.theme?.toString(),
    settings.language,
    settings.chordStartup,
    settings.arpeggioStartup,
    settings.scaleStartup,
    settings.progressionStartup,
    settings.quizLength,
    settings.quizDifficulty?.toString(),
    settings.quizExplanation?.toString(),
    settings.guitarSynthType?.toString(),
    settings.consentCrashReport ?? LocalSettings.consentCrashReport.value,
    settings.diagramLefty ?? LocalSettings.diagramLefty.value,
    settings.tutorialDone ?? LocalSettings.learnTutorialDone.value,
    settings.actionMode ?? LocalSettings.learnActionMode.value,
    settings.setupDone ?? LocalSettings.setupDone.value,
  );
}
