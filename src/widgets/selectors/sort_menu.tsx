import type { LibraryGroupBy } from '../../enums/sortable_enum';
import type { LibrarySort } from '../../types/library_sort';

export interface SortMenuProps<Level extends LibraryGroupBy> {
  /** All levels, in the order shown: `ScaleGroupBy.values`. */
  levels: readonly Level[];
  value: LibrarySort<Level>;
  /** Called whenever the menu closes. Make the page's own kind of sort from it: `ScaleSort.from(sort)`. */
  onChanged: (sort: LibrarySort<Level>) => void;
  /** The secondary level that a newly picked primary one brings with it. */
  secondaryBypass: (primary: Level, secondary: Level | undefined) => Level | undefined;
  /** Whether a level makes no sense as the secondary one. */
  ignoreSecondary: (primary: Level, candidate: Level) => boolean;
}

/** A button for the menu that groups a library page into sections and rows. */
export function SortMenu<Level extends LibraryGroupBy>(_props: SortMenuProps<Level>) {
  return null;
}
