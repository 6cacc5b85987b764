import type { ModelKey, ModelValues } from './model_key';
import type { ModelSchema } from './model_schema';
import { ModelValue, type PbFilter, type SqlFilter } from './model_value';

// biome-ignore lint/suspicious/noExplicitAny: a record of any kind
export type AnyModel = Model<any>;

/**
 * Base class of all records that are stored for a learner, such as `LessonStatus`. Records are immutable: to change a
 * record, save a new record with the same `identity`.
 */
export abstract class Model<Self extends Model<Self>> {
  /** True if the account server has confirmed all values of this record. */
  readonly synced: boolean = true;
  /** True if the record was deleted on this device but not yet on the account server. */
  readonly deleted: boolean = false;
  /** Creation time in milliseconds since the epoch. */
  readonly created: number = 0;
  /** Time of the last change in milliseconds since the epoch, or 0 for a record that was never stored. */
  readonly updated: number = 0;
  /** `updated` time of the server's copy on which this record is based, or 0 if the server had no copy. */
  readonly base: number = 0;

  constructor(readonly values: ModelValues) {}

  abstract get schema(): ModelSchema<Self>;

  get collection(): string {
    return this.schema.collection;
  }

  /**
   * Converts the record to a database row. With `create`, missing values become the column's default. Without `create`,
   * missing values are left out, so that an update doesn't change their columns.
   */
  dump(user: string, create: boolean, replaceBoolean = false): Record<string, ModelValue> {
    const row: Record<string, ModelValue> = { user };
    for (const [key, stored] of this.values) {
      const value = stored ?? (create ? key.defaultValue : null);
      if (value !== null) row[key.name] = replaceBoolean && key.isBool ? Number(value) : value;
    }
    return row;
  }

  /**
   * SQL condition that finds this record among the records of one user. Undefined if each user has only one such
   * record.
   */
  get uniqueSqlFilter(): SqlFilter | undefined {
    const filters = this.unique?.map(([key, value]) => ModelValue.sqlFilter(key.name, value));
    return (
      filters && {
        where: filters.map(({ where }) => where).join(' AND '),
        args: filters.flatMap(({ args }) => args),
      }
    );
  }

  get uniquePbFilter(): PbFilter | undefined {
    const filters = this.unique?.map(([key, value]) => ModelValue.pbFilter(key.name, value));
    return (
      filters && {
        filter: filters.map(({ filter }) => filter).join(' && '),
        params: Object.assign({}, ...filters.map(({ params }) => params)),
      }
    );
  }

  private get unique(): [ModelKey, ModelValue][] | undefined {
    return this.schema.uniqueKeys?.map(key => [key, key.value(this.values)]);
  }

  /** Text that identifies the record, and stays the same when the record's other values change. */
  get identity(): string {
    return JSON.stringify((this.schema.uniqueKeys ?? []).map(key => key.value(this.values)));
  }

  /** Returns true if both records have the same `identity`. Their other values may differ. */
  matches(other: Self): boolean {
    return (this.schema.uniqueKeys ?? []).every(key => key.value(this.values) === key.value(other.values));
  }

  /** Returns the newer copy of the record: this copy or `other`. If this copy is unsaved, returns this copy. */
  merge(other: Self | undefined): Self | undefined {
    const otherIsLater = other !== undefined && this.updated !== 0 && other.updated >= this.updated;
    return otherIsLater ? other.clone() : this.clone();
  }

  /** Merges two changed copies of a record. `_common` is the server's copy from before both changes. */
  mergeSince(_common: Self | undefined, other: Self): Self | undefined {
    return this.merge(other);
  }

  /**
   * Returns a record with only the changes since an earlier copy, or undefined if nothing has changed. This default
   * implementation doesn't compare the copies, and returns the whole record.
   */
  changesSince(_earlier: Self): Self | undefined {
    return this as unknown as Self;
  }

  /** Guess of this record's values before the last change, for use if the real earlier values are unknown. */
  get before(): Self | undefined {
    return undefined;
  }

  /** Returns a new, unsaved record with the same values. */
  clone(): Self {
    return this.schema.fromMap(new Map(this.values));
  }

  /** True if both records have the same kind and the same values. Times and flags may differ. */
  hasSameValues(other: AnyModel | undefined): boolean {
    return (
      other?.schema === this.schema &&
      [...this.values].every(([key, value]) => value === key.value(other.values))
    );
  }

  toString(): string {
    return JSON.stringify(Object.fromEntries([...this.values].map(([key, value]) => [key.name, value])));
  }
}
