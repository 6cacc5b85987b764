import type { AppLocalizations } from '../../l10n/app_localizations';
import type { JsonKey } from './json_key';
import { Model } from './model';
import { type ModelValues, StringNullKey } from './model_key';
import { ModelSchema } from './model_schema';

/** Gives a built-in preset's name in the language of the texts. */
export type NameBuilder = (texts: AppLocalizations) => string;

const nameKey = new StringNullKey('name');

// biome-ignore lint/suspicious/noExplicitAny: whatever a column holds
type AnyJsonKey = JsonKey<any>;

export class PresetSchema<P extends LibraryPreset<P>> extends ModelSchema<P> {
  constructor(
    collection: string,
    readonly contentKeys: readonly AnyJsonKey[],
    fromMap: (values: ModelValues) => P,
  ) {
    super(collection, [nameKey, ...contentKeys], fromMap, [nameKey]);
  }

  /** The values of a preset, its contents given in the order of the keys. */
  valuesWith(name: string | undefined, ...contents: readonly unknown[]): ModelValues {
    return this.valuesOf(name, ...this.contentKeys.map((key, index) => key.write(contents[index])));
  }
}

/**
 * What a library page shows: saved by the learner under a name, built in with a name in every language, or the
 * page's present selection without a name.
 */
export abstract class LibraryPreset<Self extends LibraryPreset<Self>> extends Model<Self> {
  constructor(
    values: ModelValues,
    /** Built-in presets only. */
    readonly nameBuilder?: NameBuilder,
  ) {
    super(values);
  }

  abstract override get schema(): PresetSchema<Self>;

  get name(): string | undefined {
    return nameKey.value(this.values) ?? undefined;
  }

  /** A copy of whichever kind the preset is, under its own name or another one. */
  static from<P extends LibraryPreset<P>>(preset: P, name = preset.name): P {
    const { schema, values } = preset;
    return schema.fromMap(schema.valuesWith(name, ...schema.contentKeys.map(key => key.read(values))));
  }

  /** Whether both select the same items. Names don't matter. */
  equals(other: Self): boolean {
    return this.schema.contentKeys.every(key =>
      key.form.equals(key.read(this.values), key.read(other.values)),
    );
  }
}
