import { ArpeggioGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** Setting that groups the arpeggio list. `inlineVariants` has no effect, but stored settings can contain it. */
export class ArpeggioSort extends LibrarySortRecord<ArpeggioGroupBy> {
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
