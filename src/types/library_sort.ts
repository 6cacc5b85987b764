/** What the sort records of the chord, scale and arpeggio lists have in common. */
import type { LibraryGroupBy } from '../enums/sortable_enum';
import type { Enumeration } from '../utils/enumeration';
import { type JsonObject, readBoolean, readMember, readObject, readOptional } from '../utils/json';

/** How a library list is grouped. The sort menu edits the record in place. */
export interface LibrarySort<Level extends LibraryGroupBy = LibraryGroupBy> {
  /** What the sections of the list are. */
  primaryLevel: Level;
  /** What the rows of a section are; without it a section is one row. */
  secondaryLevel: Level | undefined;
  /** Whether each voicing of a chord is an item of its own; undefined where lists have no such choice. */
  inlineVariants: boolean | undefined;
}

export function librarySortToJson(sort: LibrarySort<LibraryGroupBy & Enumeration>): JsonObject {
  return {
    primaryLevel: sort.primaryLevel.memberName,
    secondaryLevel: sort.secondaryLevel?.memberName ?? null,
    inlineVariants: sort.inlineVariants ?? null,
  };
}

export function librarySortFromJson<Level extends LibraryGroupBy & Enumeration>(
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
