import type { AppLocalizations } from '../../l10n/app_localizations';
import type { JsonKey } from './json_key';
import { Model } from './model';
import { type ModelValues, StringNullKey } from './model_key';
import { ModelSchema } from './model_schema';

/** Returns the name of a built-in preset in the learner's language. */
export type NameBuilder = (texts: AppLocalizations) => string;

const nameKey = new StringNullKey('name');

// biome-ignore lint/suspicious/noExplicitAny: columns have different content types
type AnyJsonKey = JsonKey<any>;

export class PresetSchema<P extends LibraryPreset<P>> extends ModelSchema<P> {
  constructor(
    collection: string,
    readonly contentKeys: readonly AnyJsonKey[],
    fromMap: (values: ModelValues) => P,
  ) {
    super(collection, [nameKey, ...contentKeys], fromMap, [nameKey]);
  }

  /** Converts the name and contents of a preset to values for storage. `contents` has the order of `contentKeys`. */
  valuesWith(name: string | undefined, ...contents: readonly unknown[]): ModelValues {
    return this.valuesOf(name, ...this.contentKeys.map((key, index) => key.write(contents[index])));
  }
}

/**
 * Selection, order and filters of a library page. A preset is either built in, or saved by the learner, or the current
 * state of the page. Only the current state has neither a `name` nor a `nameBuilder`.
 */
export abstract class LibraryPreset<Self extends LibraryPreset<Self>> extends Model<Self> {
  constructor(
    values: ModelValues,
    /** Returns the name of a built-in preset. Undefined for all other presets. */
    readonly nameBuilder?: NameBuilder,
  ) {
    super(values);
  }

  abstract override get schema(): PresetSchema<Self>;

  get name(): string | undefined {
    return nameKey.value(this.values) ?? undefined;
  }

  /** Copies a preset, optionally under another name. */
  static from<P extends LibraryPreset<P>>(preset: P, name = preset.name): P {
    const { schema, values } = preset;
    return schema.fromMap(schema.valuesWith(name, ...schema.contentKeys.map(key => key.read(values))));
  }

  /** True if both presets have the same content. Their names may differ. */
  equals(other: Self): boolean {
    return this.schema.contentKeys.every(key =>
      key.form.equals(key.read(this.values), key.read(other.values)),
    );
  }
}
