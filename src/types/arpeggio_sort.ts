import { ArpeggioGroupBy } from '../enums/sortable_enum';
import type { JsonObject } from '../utils/json';
import { type LibrarySort, librarySortFromJson, librarySortToJson } from './library_sort';

/** How the arpeggio list is grouped. */
export class ArpeggioSort implements LibrarySort<ArpeggioGroupBy> {
  /** The list has no such choice, but a stored value is kept. */
  inlineVariants: boolean | undefined;

  constructor(
    public primaryLevel: ArpeggioGroupBy,
    public secondaryLevel: ArpeggioGroupBy | undefined,
  ) {}

  /** A copy of the levels. */
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ArpeggioGroupBy>): ArpeggioSort {
    return new ArpeggioSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ArpeggioSort {
    const stored = librarySortFromJson(ArpeggioGroupBy.values, json);
    const sort = ArpeggioSort.from(stored);
    sort.inlineVariants = stored.inlineVariants;
    return sort;
  }

  toJson(): JsonObject {
    return librarySortToJson(this);
  }

  equals(other: unknown): boolean {
    return (
      other instanceof ArpeggioSort &&
      other.primaryLevel === this.primaryLevel &&
      other.secondaryLevel === this.secondaryLevel
    );
  }
}
