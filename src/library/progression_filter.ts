/*
 * Pairs a set of categories with a set of base scales, as an immutable-style value that can be
 * stored and compared. `toJson` writes the `memberName` of the selected members under two keys,
 * and `fromJson` reads the same keys and names, so both must change together.
 */
import { ProgressionBaseScale } from '../theory/progressions/progression_base_scale';
import { ProgressionCategory } from '../theory/progressions/progression_category';
import { type JsonObject, readList, readMember, readObject } from '../utils/json';
import { setEquals } from '../utils/sets';

/** Filter for the progression list: only progressions with these categories and scales are shown. */
export class ProgressionFilter {
  constructor(
    readonly categories: ReadonlySet<ProgressionCategory>,
    readonly scales: ReadonlySet<ProgressionBaseScale>,
  ) {}

  static fromJson(json: unknown): ProgressionFilter {
    const { categories, scales } = readObject(json);
    return new ProgressionFilter(
      new Set(readList(categories).map(name => readMember(ProgressionCategory.values, name))),
      new Set(readList(scales).map(name => readMember(ProgressionBaseScale.values, name))),
    );
  }

  toJson(): JsonObject {
    return {
      categories: Array.from(this.categories, category => category.memberName),
      scales: Array.from(this.scales, scale => scale.memberName),
    };
  }

  /**
   * Compares by content, so separately created filters can be equal. Null or an object of another
   * class is unequal.
   */
  equals(other: unknown): boolean {
    return (
      other instanceof ProgressionFilter &&
      setEquals(other.categories, this.categories) &&
      setEquals(other.scales, this.scales)
    );
  }
}
