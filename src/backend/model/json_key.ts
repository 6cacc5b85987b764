import { setEquals } from '../../utils/sets';
import { type ModelValues, StringKey } from './model_key';

/** Functions that convert a value to JSON and back, and that compare two values. */
interface JsonForm<T> {
  toJson(content: T): unknown;
  fromJson(json: unknown): T;
  equals(a: T, b: T): boolean;
}

/** Database column that stores values as JSON text. */
export class JsonKey<T> extends StringKey {
  constructor(
    name: string,
    defaultContent: T,
    readonly form: JsonForm<T>,
  ) {
    super(name, JSON.stringify(form.toJson(defaultContent)));
  }

  /** Parses the JSON text in this database column. Throws an error if the text is invalid. */
  read(values: ModelValues): T {
    return this.form.fromJson(JSON.parse(this.value(values)));
  }

  write(content: T): string {
    return JSON.stringify(this.form.toJson(content));
  }
}

/** Defines a database column that stores a set of selected items. The default is an empty set. */
export function setKey<T>(
  name: string,
  toJson: (selected: ReadonlySet<T>) => unknown,
  fromJson: (json: unknown) => ReadonlySet<T>,
): JsonKey<ReadonlySet<T>> {
  return new JsonKey(name, new Set<T>(), { toJson, fromJson, equals: setEquals });
}

/** Defines a database column that stores an object with its own `toJson` and `equals` methods. */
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
