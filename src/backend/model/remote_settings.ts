import type { ValueNotifier } from '../../utils/value_notifier';
import { Model } from './model';
import type { ModelValues } from './model_key';
import { ModelSchema } from './model_schema';
import { type SyncedValues, syncedEntries } from './synced_settings';

export interface RemoteSettings extends SyncedValues {}

/**
 * A learner's one record of synced settings. To change one, save a record that holds only that one: the others
 * keep their stored values, save for the truth values, which come from this device.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor adds a member for each setting
export class RemoteSettings extends Model<RemoteSettings> {
  static readonly modelSchema: ModelSchema<RemoteSettings> = new ModelSchema(
    'settings',
    syncedEntries.map(([, { key }]) => key),
    values => new RemoteSettings(values),
  );

  constructor(from: ModelValues | Partial<SyncedValues> = {}) {
    super(isValues(from) ? from : valuesOf(from));
    const { values } = this;
    Object.assign(
      this,
      byName(({ read }) => read(values)),
    );
  }

  /** A record that holds one setting of this device; none when an account doesn't carry it. */
  static holding<T>(setting: ValueNotifier<T>): RemoteSettings | undefined {
    const entry = syncedEntries.find(([, synced]) => synced.setting === setting);
    return entry && new RemoteSettings({ [entry[0]]: setting.value });
  }

  get schema(): ModelSchema<RemoteSettings> {
    return RemoteSettings.modelSchema;
  }

  /** Setting by setting: the copy written later leads, this one on a tie or when it was never stored. */
  override merge(other: RemoteSettings | undefined): RemoteSettings {
    if (!other) return this.clone();
    const leads = this.updated === 0 || this.updated >= other.updated;
    const [leader, follower] = leads ? [this, other] : [other, this];
    return new RemoteSettings(byName(({ merge }, name) => merge(leader[name], follower[name])));
  }
}

type Entry = (typeof syncedEntries)[number];

function byName(pick: (setting: Entry[1], name: Entry[0]) => unknown): Partial<SyncedValues> {
  return Object.fromEntries(syncedEntries.map(([name, setting]) => [name, pick(setting, name)]));
}

function isValues(from: ModelValues | Partial<SyncedValues>): from is ModelValues {
  return from instanceof Map;
}

function valuesOf(settings: Partial<SyncedValues>): ModelValues {
  return RemoteSettings.modelSchema.valuesOf(
    ...syncedEntries.map(([name, { write }]) => write(settings[name])),
  );
}
