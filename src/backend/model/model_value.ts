/** One value of a record. `null` means none, as in the stored row. */
export type ModelValue = string | number | boolean | null;

/** A condition with its values beside it, so that no value ever becomes part of a statement. */
export interface SqlFilter {
  readonly where: string;
  readonly args: readonly (string | number | null)[];
}

/** The same for the account server: the client's `filter` puts the values in. */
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

  /** Joins one field of two copies; a missing value never wins over a present one. */
  merge<T>(a: T | undefined, b: T | undefined, combine: (a: T, b: T) => T): T | undefined {
    if (a === undefined) return b;
    return b === undefined ? a : combine(a, b);
  },
};
