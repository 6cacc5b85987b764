/** What the sort records of the chord, scale and arpeggio lists have in common. */

import { type JsonObject, readBoolean, readMember, readObject, readOptional } from '../utils/json';
import type { LibraryGroupBy } from './group_by';

/** How a library list is grouped. The sort menu edits the record in place. */
export interface LibrarySort<Level extends LibraryGroupBy = LibraryGroupBy> {
  /** What the sections of the list are. */
  primaryLevel: Level;
  /** What the rows of a section are; without it a section is one row. */
  secondaryLevel: Level | undefined;
  /** Whether each voicing of a chord is an item of its own; undefined where lists have no such choice. */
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

  /** Whether the other record has the same levels, which belong to one kind of list. */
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
