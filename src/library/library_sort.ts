/** Base of the grouping settings for the chord, scale and arpeggio lists. */

import { type JsonObject, readBoolean, readMember, readObject, readOptional } from '../utils/json';
import type { LibraryGroupBy } from './group_by';

/** Grouping of a library list. The sort menu changes this object directly. */
export interface LibrarySort<Level extends LibraryGroupBy = LibraryGroupBy> {
  /** Criterion for the sections of the list. */
  primaryLevel: Level;
  /** Criterion for the rows within a section. Without one, each section is a single row. */
  secondaryLevel: Level | undefined;
  /** True to show each voicing of a chord as its own item. Only the chord list has this option. */
  inlineVariants: boolean | undefined;
}

export abstract class LibrarySortRecord<Level extends LibraryGroupBy> implements LibrarySort<Level> {
  constructor(
    public primaryLevel: Level,
    public secondaryLevel: Level | undefined,
    public inlineVariants: boolean | undefined = undefined,
  ) {}

  toJson(): JsonObject {
    return {
      primaryLevel: this.primaryLevel.memberName,
      secondaryLevel: this.secondaryLevel?.memberName ?? null,
      inlineVariants: this.inlineVariants ?? null,
    };
  }

  /** True if both groupings have the same levels. Levels of different lists are never equal. */
  equals(other: unknown): boolean {
    return (
      other instanceof LibrarySortRecord &&
      other.primaryLevel === this.primaryLevel &&
      other.secondaryLevel === this.secondaryLevel
    );
  }
}

export function librarySortFromJson<Level extends LibraryGroupBy>(
  levels: readonly Level[],
  json: unknown,
): LibrarySort<Level> {
  const { primaryLevel, secondaryLevel, inlineVariants } = readObject(json);
  return {
    primaryLevel: readMember(levels, primaryLevel),
    secondaryLevel: readOptional(secondaryLevel, name => readMember(levels, name)),
    inlineVariants: readOptional(inlineVariants, readBoolean),
  };
}
