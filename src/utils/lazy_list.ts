/** Returns a list that is created only when its `values` are read for the first time. */
export function lazyList<T>(make: () => readonly T[]): { readonly values: readonly T[] } {
  let values: readonly T[] | undefined;
  return {
    get values() {
      values ??= make();
      return values;
    },
  };
}
