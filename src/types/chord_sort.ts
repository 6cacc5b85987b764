/*
 * Holds the chord list's grouping as a mutable record that is copied, compared by value and
 * converted to and from stored JSON through the shared helpers.
 */
import { ChordGroupBy } from '../enums/sortable_enum';
import type { JsonObject } from '../utils/json';
import { type LibrarySort, librarySortFromJson, librarySortToJson } from './library_sort';

/** How the chord list is grouped. */
export class ChordSort implements LibrarySort<ChordGroupBy> {
  constructor(
    public primaryLevel: ChordGroupBy,
    public secondaryLevel: ChordGroupBy | undefined,
    public inlineVariants: boolean | undefined,
  ) {}

  static from({ primaryLevel, secondaryLevel, inlineVariants }: LibrarySort<ChordGroupBy>): ChordSort {
    return new ChordSort(primaryLevel, secondaryLevel, inlineVariants);
  }

  /**
   * Throws a TypeError if the primary level is missing or a level name is unknown. A null or
   * missing secondary level or `inlineVariants` becomes undefined.
   */
  static fromJson(json: unknown): ChordSort {
    return ChordSort.from(librarySortFromJson(ChordGroupBy.values, json));
  }

  toJson(): JsonObject {
    return librarySortToJson(this);
  }

  toString(): string {
    return JSON.stringify(this.toJson());
  }

  /**
   * An undefined `inlineVariants` doesn't equal false.
   */
  equals(other: unknown): boolean {
    return (
      other instanceof ChordSort &&
      other.primaryLevel === this.primaryLevel &&
      other.secondaryLevel === this.secondaryLevel &&
      other.inlineVariants === this.inlineVariants
    );
  }
}
