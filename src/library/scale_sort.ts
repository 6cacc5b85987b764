import { ScaleGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** Grouping of the scale list. `inlineVariants` has no effect here, but a stored value is preserved. */
export class ScaleSort extends LibrarySortRecord<ScaleGroupBy> {
  /** Copies the grouping levels, but not `inlineVariants`. */
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ScaleGroupBy>): ScaleSort {
    return new ScaleSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ScaleSort {
    const { primaryLevel, secondaryLevel, inlineVariants } = librarySortFromJson(ScaleGroupBy.values, json);
    return new ScaleSort(primaryLevel, secondaryLevel, inlineVariants);
  }
}
