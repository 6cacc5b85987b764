import type { ValueNotifier } from '../../utils/value_notifier';
import { Model } from './model';
import type { ModelValues } from './model_key';
import { ModelSchema } from './model_schema';
import { type SyncedValues, syncedEntries } from './synced_settings';

export interface RemoteSettings extends SyncedValues {}

/**
 * A learner's one record of synced settings. To change one, save a record that is given only that one: the others
 * keep their stored values.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor adds a member for each setting
export class RemoteSettings extends Model<RemoteSettings> {
  static readonly modelSchema: ModelSchema<RemoteSettings> = new ModelSchema(
    'settings',
    syncedEntries.map(([, { key }]) => key),
    values => new RemoteSettings(values),
  );

  /** What this record was made to say. The truth values of other settings are the defaults. */
  private readonly given: ReadonlySet<string>;

  constructor(from: ModelValues | Partial<SyncedValues> = {}) {
    super(isValues(from) ? from : valuesOf(from));
    const { values } = this;
    this.given = new Set(isValues(from) ? syncedEntries.map(([name]) => name) : Object.keys(from));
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

  /** Setting by setting: the copy written later leads, this one on a tie; one that was never stored, in what it says. */
  override merge(other: RemoteSettings | undefined): RemoteSettings {
    if (!other) return this.clone();
    const leads = (name: string) =>
      this.updated === 0 ? this.given.has(name) : this.updated >= other.updated;
    return new RemoteSettings(
      byName(({ merge }, name) =>
        leads(name) ? merge(this[name], other[name]) : merge(other[name], this[name]),
      ),
    );
  }

  /** What only one of the two has changed since is as that one says. */
  override mergeSince(common: RemoteSettings | undefined, other: RemoteSettings): RemoteSettings {
    const merged = this.merge(other);
    if (!common) return merged;
    return new RemoteSettings(
      byName(({ merge }, name) => {
        if (other[name] === common[name]) return merge(this[name], other[name]);
        return this[name] === common[name] ? other[name] : merged[name];
      }),
    );
  }

  /** A record that differs from this one in all that this one was made to say. */
  get before(): RemoteSettings {
    return new RemoteSettings(
      byName((_, name) => {
        if (!this.given.has(name)) return this[name];
        return typeof this[name] === 'boolean' ? !this[name] : undefined;
      }),
    );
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
