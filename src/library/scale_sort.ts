import { ScaleGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** How the scale list is grouped. It has no inline variants, but a stored value is kept. */
export class ScaleSort extends LibrarySortRecord<ScaleGroupBy> {
  /** A copy of the levels. */
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ScaleGroupBy>): ScaleSort {
    return new ScaleSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ScaleSort {
    const { primaryLevel, secondaryLevel, inlineVariants } = librarySortFromJson(ScaleGroupBy.values, json);
    return new ScaleSort(primaryLevel, secondaryLevel, inlineVariants);
  }
}
