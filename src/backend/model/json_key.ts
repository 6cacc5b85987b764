import { setEquals } from '../../utils/sets';
import { type ModelValues, StringKey } from './model_key';

/** How a part of a preset is stored and compared. */
interface JsonForm<T> {
  toJson(content: T): unknown;
  fromJson(json: unknown): T;
  equals(a: T, b: T): boolean;
}

/** A text column that holds JSON. */
export class JsonKey<T> extends StringKey {
  constructor(
    name: string,
    defaultContent: T,
    readonly form: JsonForm<T>,
  ) {
    super(name, JSON.stringify(form.toJson(defaultContent)));
  }

  /** Throws when the stored text is damaged. */
  read(values: ModelValues): T {
    return this.form.fromJson(JSON.parse(this.value(values)));
  }

  write(content: T): string {
    return JSON.stringify(this.form.toJson(content));
  }
}

/** A column that holds a selection; none is selected by default. */
export function setKey<T>(
  name: string,
  toJson: (selected: ReadonlySet<T>) => unknown,
  fromJson: (json: unknown) => ReadonlySet<T>,
): JsonKey<ReadonlySet<T>> {
  return new JsonKey(name, new Set<T>(), { toJson, fromJson, equals: setEquals });
}

/** A column that holds an object with a JSON form of its own. */
export function recordKey<T extends { toJson(): unknown; equals(other: unknown): boolean }>(
  name: string,
  defaultContent: T,
  fromJson: (json: unknown) => T,
): JsonKey<T> {
  return new JsonKey(name, defaultContent, {
    toJson: content => content.toJson(),
    fromJson,
    equals: (a, b) => a.equals(b),
  });
}
