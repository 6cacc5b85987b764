/** Creates a list when its `values` are first read, and keeps it. */
export function lazyList<T>(make: () => readonly T[]): { readonly values: readonly T[] } {
  let values: readonly T[] | undefined;
  return {
    get values() {
      values ??= make();
      return values;
    },
  };
}
