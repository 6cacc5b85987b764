import { ArpeggioGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** Grouping of the arpeggio list. `inlineVariants` has no effect here, but a stored value is preserved. */
export class ArpeggioSort extends LibrarySortRecord<ArpeggioGroupBy> {
  /** Copies the grouping levels, but not `inlineVariants`. */
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ArpeggioGroupBy>): ArpeggioSort {
    return new ArpeggioSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ArpeggioSort {
    const { primaryLevel, secondaryLevel, inlineVariants } = librarySortFromJson(
      ArpeggioGroupBy.values,
      json,
    );
    return new ArpeggioSort(primaryLevel, secondaryLevel, inlineVariants);
  }
}
