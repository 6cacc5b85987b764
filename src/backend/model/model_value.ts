/** Value of one column. `null` means "no value", as in the database. */
export type ModelValue = string | number | boolean | null;

/** SQL condition with placeholders, and the values for them. Values never become part of the SQL text. */
export interface SqlFilter {
  readonly where: string;
  readonly args: readonly (string | number | null)[];
}

/** Filter for the account server, with placeholders and their values. The PocketBase client inserts them safely. */
export interface PbFilter {
  readonly filter: string;
  readonly params: Readonly<Record<string, ModelValue>>;
}

export const ModelValue = {
  sqlFilter(column: string, value: ModelValue): SqlFilter {
    return { where: `${column} IS ?`, args: [typeof value === 'boolean' ? Number(value) : value] };
  },

  pbFilter(field: string, value: ModelValue): PbFilter {
    return { filter: `${field} = {:${field}}`, params: { [field]: value } };
  },

  /** Merges the values of a field from two copies of a record. If only one copy has a value, returns this value. */
  merge<T>(a: T | undefined, b: T | undefined, combine: (a: T, b: T) => T): T | undefined {
    if (a === undefined) return b;
    return b === undefined ? a : combine(a, b);
  },
};
