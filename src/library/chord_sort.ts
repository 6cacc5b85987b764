/*
 * Stores how the chord list is grouped, with `fromJson` validating the levels before `from`
 * creates a new record.
 */
import { ChordGroupBy } from './group_by';
import { type LibrarySort, LibrarySortRecord, librarySortFromJson } from './library_sort';

/** Setting that groups the chord list into sections and rows. */
export class ChordSort extends LibrarySortRecord<ChordGroupBy> {
  static from({ primaryLevel, secondaryLevel, inlineVariants }: LibrarySort<ChordGroupBy>): ChordSort {
    return new ChordSort(primaryLevel, secondaryLevel, inlineVariants);
  }

  static fromJson(json: unknown): ChordSort {
    return ChordSort.from(librarySortFromJson(ChordGroupBy.values, json));
  }

  override toString(): string {
    return JSON.stringify(this.toJson());
  }

  /**
   * The base class ignores `inlineVariants`, but for chords it changes the list, so it has to
   * match here too.
   */
  override equals(other: unknown): boolean {
    return other instanceof ChordSort && super.equals(other) && other.inlineVariants === this.inlineVariants;
  }
}
