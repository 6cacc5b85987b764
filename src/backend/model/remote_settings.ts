import { Model } from './model';
import type { ModelKey, ModelValues } from './model_key';
import { ModelSchema } from './model_schema';
import { type SyncedValues, syncedEntries } from './synced_settings';

export interface RemoteSettings extends SyncedValues {}

/**
 * Record with the settings that an account synchronises. Each learner has a single record. To change a setting, save a
 * record with only this setting: `new RemoteSettings({ theme })`. All other settings keep their stored values.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor adds a member for each setting
export class RemoteSettings extends Model<RemoteSettings> {
  static readonly modelSchema: ModelSchema<RemoteSettings> = new ModelSchema(
    'settings',
    syncedEntries.map(([, { key }]) => key),
    values => new RemoteSettings(values),
  );

  /**
   * Names of the settings that were passed to the constructor. All other settings only have placeholder values.
   */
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

  get schema(): ModelSchema<RemoteSettings> {
    return RemoteSettings.modelSchema;
  }

  /**
   * Merges two copies of the learner's settings. The copy that was saved later has priority. A new copy, such as
   * `new RemoteSettings({ theme })`, only replaces the settings that it was created with.
   */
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

  /**
   * Merges the settings of two devices. `common` has the settings before both devices changed them. If only one device
   * has changed a setting, the changed value is kept.
   */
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

  /**
   * Returns a record with only the settings that differ from an earlier copy. All other settings have their defaults.
   */
  override changesSince(earlier: RemoteSettings): RemoteSettings | undefined {
    const changed = syncedEntries.filter(([name]) => this[name] !== earlier[name]);
    if (changed.length === 0) return undefined;
    const settings = new RemoteSettings(Object.fromEntries(changed.map(([name]) => [name, this[name]])));
    return Object.assign(settings, { updated: this.updated });
  }

  /**
   * Returns true if an earlier copy has a value that is missing here. A learner can change a value, but only a reset of
   * the account removes it.
   */
  lacksValueOf(earlier: RemoteSettings): boolean {
    const has = ({ values }: RemoteSettings, key: ModelKey) => key.value(values) !== key.defaultValue;
    return syncedEntries.some(([, { key }]) => !key.isBool && has(earlier, key) && !has(this, key));
  }

  /**
   * Guess of the settings before the last change, for use if the real earlier settings are unknown. Example: if the
   * last change turned a setting on, the setting was off before.
   */
  override get before(): RemoteSettings {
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
