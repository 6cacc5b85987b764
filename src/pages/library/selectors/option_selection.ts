/** Rules for menus with checkboxes: what a tap selects, and which mark a row shows. */

import type { SortableEnum } from '../../../theory/sortable_enum';

/** Checkbox state of a menu row. `one` means that the row has only one value, and that this value is selected. */
type OptionMark = 'all' | 'one' | 'some' | 'none';

export function optionMark<T>(values: readonly T[], selected: ReadonlySet<T>): OptionMark {
  const count = values.filter(value => selected.has(value)).length;
  if (count === values.length) return count < 2 ? 'one' : 'all';
  return count > 0 ? 'some' : 'none';
}

/** Deselects the values if all of them are selected, otherwise selects all of them. */
export function toggleOptions<T>(values: readonly T[], selected: ReadonlySet<T>): Set<T> {
  const toggled = new Set(selected);
  const allIn = values.every(value => selected.has(value));
  for (const value of values) {
    if (allIn) toggled.delete(value);
    else toggled.add(value);
  }
  return toggled;
}

/** Sorts the selected options in the order of the menu. */
export function inRankOrder<T extends SortableEnum>(selected: ReadonlySet<T>): Set<T> {
  return new Set([...selected].sort((a, b) => a.rank - b.rank));
}
