import { type Enumeration, memberFromText } from '../../utils/enumeration';
import type { ModelValue } from './model_value';

/** Values of one record, in the order of its schema's keys. */
export type ModelValues = ReadonlyMap<ModelKey, ModelValue>;

/** Typed column of a record. The local database and the account server use the same column name. */
export abstract class ModelKey<T extends ModelValue = ModelValue> {
  abstract readonly sqlType: 'TEXT' | 'INTEGER' | 'REAL';
  readonly isBool: boolean = false;

  constructor(
    readonly name: string,
    readonly defaultValue: T,
  ) {}

  get nameAndSqlType(): string {
    return `${this.name} ${this.sqlType}`;
  }

  value(values: ModelValues): T {
    return values.get(this) as T;
  }

  /** Converts a stored value to this column's type. A missing value becomes the default. */
  convert(raw: unknown): T {
    return raw === null || raw === undefined ? this.defaultValue : this.castTo(raw);
  }

  protected abstract castTo(raw: unknown): T;

  protected refuse(raw: unknown): never {
    throw new TypeError(`Invalid value for column ${this.name}: ${JSON.stringify(raw)}`);
  }
}

abstract class TextKey<T extends string | null> extends ModelKey<T> {
  readonly sqlType = 'TEXT';

  protected castTo(raw: unknown): T {
    return typeof raw === 'string' ? (raw as T) : this.refuse(raw);
  }
}

export class StringKey extends TextKey<string> {
  /** Returns the enumeration member with the stored name. An unknown name gives the default or the first member. */
  valueEnum<E extends Enumeration>(values: ModelValues, members: readonly E[]): E {
    const member = memberFromText(members, this.value(values)) ?? memberFromText(members, this.defaultValue);
    return member ?? (members[0] as E);
  }
}

export class StringNullKey extends TextKey<string | null> {
  constructor(name: string) {
    super(name, null);
  }

  valueEnum<E extends Enumeration>(values: ModelValues, members: readonly E[]): E | undefined {
    return memberFromText(members, this.value(values) ?? '');
  }
}

abstract class NumberKey extends ModelKey<number> {
  protected number(raw: unknown): number {
    const number = typeof raw === 'string' && raw.trim() !== '' ? Number(raw) : raw;
    return typeof number === 'number' && Number.isFinite(number) ? number : this.refuse(raw);
  }
}

export class IntKey extends NumberKey {
  readonly sqlType = 'INTEGER';

  protected castTo(raw: unknown): number {
    const number = this.number(raw);
    return typeof raw === 'string' && !Number.isInteger(number) ? this.refuse(raw) : Math.trunc(number);
  }
}

/** Optional integer column. The default -1 means "no value". */
export class IntNullKey extends IntKey {
  valuePositive(values: ModelValues): number | undefined {
    const value = this.value(values);
    return value > 0 ? value : undefined;
  }

  valuePositiveOrZero(values: ModelValues): number | undefined {
    const value = this.value(values);
    return value >= 0 ? value : undefined;
  }
}

export class DoubleKey extends NumberKey {
  readonly sqlType = 'REAL';

  protected castTo(raw: unknown): number {
    return this.number(raw);
  }
}

export class BoolKey extends ModelKey<boolean> {
  readonly sqlType = 'INTEGER';
  override readonly isBool = true;

  protected castTo(raw: unknown): boolean {
    if (typeof raw === 'string') return raw === 'true';
    if (typeof raw === 'number') return raw !== 0;
    return typeof raw === 'boolean' ? raw : this.refuse(raw);
  }
}
