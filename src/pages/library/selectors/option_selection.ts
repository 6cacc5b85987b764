/** What a tap does to the ticks of a menu, and how they are shown. */

import type { SortableEnum } from '../../../theory/sortable_enum';

/** How much of what a row stands for is selected; `one` when that is a single value. */
type OptionMark = 'all' | 'one' | 'some' | 'none';

export function optionMark<T>(values: readonly T[], selected: ReadonlySet<T>): OptionMark {
  const count = values.filter(value => selected.has(value)).length;
  if (count === values.length) return count < 2 ? 'one' : 'all';
  return count > 0 ? 'some' : 'none';
}

/** Takes the values out when all of them are in, else puts the missing ones in. */
export function toggleOptions<T>(values: readonly T[], selected: ReadonlySet<T>): Set<T> {
  const toggled = new Set(selected);
  const allIn = values.every(value => selected.has(value));
  for (const value of values) {
    if (allIn) toggled.delete(value);
    else toggled.add(value);
  }
  return toggled;
}

/** The selection in the order of the library, however it was picked. */
export function inRankOrder<T extends SortableEnum>(selected: ReadonlySet<T>): Set<T> {
  return new Set([...selected].sort((a, b) => a.rank - b.rank));
}
