export interface MenuOptionCheckProps<T> {
  text: string;
  /** The values that the row stands for: one, or a whole group. */
  values: Iterable<T>;
  selected: ReadonlySet<T>;
  /** Gets the new selection, after a tap or a swipe. */
  onChanged: (selected: ReadonlySet<T>) => void;
  enabled?: boolean;
  /** A member of the group above it. */
  indented?: boolean;
}

/** A row of a menu that ticks its values. Swiped sideways it leaves only them ticked. */
export function MenuOptionCheck<T>(_props: MenuOptionCheckProps<T>) {
  return null;
}
