import { ScaleGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** Setting that groups the scale list. `inlineVariants` has no effect, but stored settings can contain it. */
export class ScaleSort extends LibrarySortRecord<ScaleGroupBy> {
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ScaleGroupBy>): ScaleSort {
    return new ScaleSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ScaleSort {
    const { primaryLevel, secondaryLevel, inlineVariants } = librarySortFromJson(ScaleGroupBy.values, json);
    return new ScaleSort(primaryLevel, secondaryLevel, inlineVariants);
  }
}
