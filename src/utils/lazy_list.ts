/** A fixed list that is made when it is first read: `ChordPresets.values`. */
export function lazyList<T>(make: () => readonly T[]): { readonly values: readonly T[] } {
  let values: readonly T[] | undefined;
  return {
    get values() {
      values ??= make();
      return values;
    },
  };
}
