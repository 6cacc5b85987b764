import type { ModelKey, ModelValues } from './model_key';
import type { ModelSchema } from './model_schema';
import { ModelValue, type PbFilter, type SqlFilter } from './model_value';

// biome-ignore lint/suspicious/noExplicitAny: a record of whatever kind
export type AnyModel = Model<any>;

/**
 * One record of what the learner saves, of the kind `Self`. Its values never change once it is built; the
 * flags and times describe the stored copy that it was read from, and are set by the store.
 */
export abstract class Model<Self extends Model<Self>> {
  /** Whether the account server is known to hold the same. */
  readonly synced: boolean = true;
  /** Deleted here, but not yet on the account server. */
  readonly deleted: boolean = false;
  /** Milliseconds since the epoch. */
  readonly created: number = 0;
  /** 0 for a record that was never read from a store. */
  readonly updated: number = 0;
  /** The `updated` of the account server's copy that this one was made from; 0 if there was none. */
  readonly base: number = 0;

  constructor(readonly values: ModelValues) {}

  abstract get schema(): ModelSchema<Self>;

  get collection(): string {
    return this.schema.collection;
  }

  /**
   * The stored form. An update leaves out what has no value, so that the column keeps what it holds; a new row
   * takes the defaults.
   */
  dump(user: string, create: boolean, replaceBoolean = false): Record<string, ModelValue> {
    const row: Record<string, ModelValue> = { user };
    for (const [key, held] of this.values) {
      const value = held ?? (create ? key.defaultValue : null);
      if (value !== null) row[key.name] = replaceBoolean && key.isBool ? Number(value) : value;
    }
    return row;
  }

  /** Selects this record among the rows of one user; none where a user has a single record. */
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

  /** Equal for copies of the same record; see also `identityOf` of the schema. */
  get identity(): string {
    return JSON.stringify((this.schema.uniqueKeys ?? []).map(key => key.value(this.values)));
  }

  /** Whether both are copies of the same record. */
  matches(other: Self): boolean {
    return (this.schema.uniqueKeys ?? []).every(key => key.value(this.values) === key.value(other.values));
  }

  /** What remains of two copies: the one written later, the other one on a tie, this one if never stored. */
  merge(other: Self | undefined): Self | undefined {
    const otherIsLater = other !== undefined && this.updated !== 0 && other.updated >= this.updated;
    return otherIsLater ? other.clone() : this.clone();
  }

  /** The same for two copies that were both made from a third one, where that is known. */
  mergeSince(_common: Self | undefined, other: Self): Self | undefined {
    return this.merge(other);
  }

  /** A copy of the values, as if never stored. */
  clone(): Self {
    return this.schema.fromMap(new Map(this.values));
  }

  /** Whether both are of one kind and hold the same values, whenever they were written. */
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
