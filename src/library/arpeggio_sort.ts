import { ArpeggioGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** How the arpeggio list is grouped. It has no inline variants, but a stored value is kept. */
export class ArpeggioSort extends LibrarySortRecord<ArpeggioGroupBy> {
  /** A copy of the levels. */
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
