/** Base of the settings that group the chord, scale and arpeggio lists. */

import { type JsonObject, readBoolean, readMember, readObject, readOptional } from '../utils/json';
import type { LibraryGroupBy } from './group_by';

/** Setting that groups a library list into sections and rows. */
export interface LibrarySort<Level extends LibraryGroupBy = LibraryGroupBy> {
  /** Property by which the list is grouped into sections, such as the chord type. */
  primaryLevel: Level;
  /** Property by which each section is grouped into rows. If undefined, each section has a single row. */
  secondaryLevel: Level | undefined;
  /** True if the chord list shows each voicing of a chord separately. Other lists ignore this setting. */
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

  /** True if both settings divide the list into the same sections and rows. Ignores `inlineVariants`. */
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
