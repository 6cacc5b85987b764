/**
 * What a library page lists. A page makes the whole list as plain data, in a pure function; texts, titles and
 * diagrams are made by the functions in it, only for what comes into view.
 */

import type { ReactElement, ReactNode } from 'react';
import type { FretLists } from '../../../../theory/neck/frets';
import type { ChordInterval } from '../../../../theory/notes/chord_interval';
import type { MusicNote } from '../../../../theory/notes/music_note';

export type LibrarySection = LibraryListSection | LibraryNoteSection;

/** A heading that stays at the top while its rows pass under it. */
export interface LibraryListSection {
  /** Distinct within the page and the same at every change of the page. */
  readonly id: string;
  readonly title: string;
  /** Shown when there are no rows. */
  readonly emptyText: string;
  readonly rows: readonly LibraryRow[];
}

/** Something that stands in the list without a heading. */
interface LibraryNoteSection {
  readonly id: string;
  readonly note: ReactNode;
}

type LibraryRow = LibraryTilesRow | LibraryContentRow;

interface LibraryRowBase {
  /** Distinct within the section. */
  readonly id: string;
  readonly title?: (() => string | undefined) | undefined;
}

/** As many diagrams side by side as the learner likes, on as many lines as they need. */
export interface LibraryTilesRow extends LibraryRowBase {
  readonly tiles: readonly LibraryTile[];
}

/** A row that draws itself, each of its parts on a line of its own. */
export interface LibraryContentRow extends LibraryRowBase {
  readonly contents: readonly (() => ReactElement)[];
}

export interface LibraryTile {
  /** Has a line for itself, as the whole neck needs. */
  readonly wide?: boolean;
  readonly diagram: () => LibraryDiagram;
}

/** A diagram in the key of the page. */
export interface LibraryDiagram {
  readonly notes: FretLists;
  readonly intervals: ReadonlySet<ChordInterval>;
  /** How many fret columns are drawn. */
  readonly length: number;
  /** Draws the column of the open strings and crosses muted strings out. */
  readonly showOpenStrings?: boolean;
  /** Shown under the diagram if the learner wants to; lines end with a line feed. */
  readonly legend?: (key: MusicNote) => string | undefined;
  /** The same on the page that a tap opens: the diagram then flies there. The same in every key, too. */
  readonly heroTag?: unknown;
  /** Of the page that a tap opens; absent: the name of the key. */
  readonly pageTitle?: (key: MusicNote) => string;
  /** The page that a tap opens, in place of the one that shows this diagram alone. */
  readonly page?: () => ReactElement;
}
