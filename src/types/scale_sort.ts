import { ScaleGroupBy } from '../enums/sortable_enum';
import type { JsonObject } from '../utils/json';
import { type LibrarySort, librarySortFromJson, librarySortToJson } from './library_sort';

/** How the scale list is grouped. */
export class ScaleSort implements LibrarySort<ScaleGroupBy> {
  /** The list has no such choice, but a stored value is kept. */
  inlineVariants: boolean | undefined;

  constructor(
    public primaryLevel: ScaleGroupBy,
    public secondaryLevel: ScaleGroupBy | undefined,
  ) {}

  /** A copy of the levels. */
  static from({ primaryLevel, secondaryLevel }: LibrarySort<ScaleGroupBy>): ScaleSort {
    return new ScaleSort(primaryLevel, secondaryLevel);
  }

  static fromJson(json: unknown): ScaleSort {
    const stored = librarySortFromJson(ScaleGroupBy.values, json);
    const sort = ScaleSort.from(stored);
    sort.inlineVariants = stored.inlineVariants;
    return sort;
  }

  toJson(): JsonObject {
    return librarySortToJson(this);
  }

  equals(other: unknown): boolean {
    return (
      other instanceof ScaleSort &&
      other.primaryLevel === this.primaryLevel &&
      other.secondaryLevel === this.secondaryLevel
    );
  }
}
