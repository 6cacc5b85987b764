/**
 * Data model of a library list: sections contain rows, and rows contain diagrams. A page creates the whole list in
 * advance, but with functions for titles and diagrams, which run only for the rows in view.
 */

import type { ReactElement, ReactNode } from 'react';
import type { FretLists } from '../../../../theory/neck/frets';
import type { ChordInterval } from '../../../../theory/notes/chord_interval';
import type { MusicNote } from '../../../../theory/notes/music_note';

export type LibrarySection = LibraryListSection | LibraryNoteSection;

/** Section with a heading, which stays at the top of the view while the rows of the section scroll. */
export interface LibraryListSection {
  /** Identifies the section on its page, even after the selection has changed. */
  readonly id: string;
  readonly title: string;
  /** Text to show if the section has no rows. */
  readonly emptyText: string;
  readonly rows: readonly LibraryRow[];
}

/** Section with a short message instead of rows, and without a heading. */
interface LibraryNoteSection {
  readonly id: string;
  readonly note: ReactNode;
}

type LibraryRow = LibraryTilesRow | LibraryContentRow;

interface LibraryRowBase {
  /** Identifies the row within its section. */
  readonly id: string;
  readonly title?: (() => string | undefined) | undefined;
}

/** Row of diagrams. Its diagrams wrap into several lines, by the learner's setting for diagrams per row. */
export interface LibraryTilesRow extends LibraryRowBase {
  readonly tiles: readonly LibraryTile[];
}

/** Row with custom content. Each element is drawn on a separate line. */
export interface LibraryContentRow extends LibraryRowBase {
  readonly contents: readonly (() => ReactElement)[];
}

export interface LibraryTile {
  /** Whether the diagram takes the full width, as a diagram of the whole neck does. */
  readonly wide?: boolean;
  readonly diagram: () => LibraryDiagram;
}

/** Diagram of a library list, with notes in the key of the page. */
export interface LibraryDiagram {
  readonly notes: FretLists;
  readonly intervals: ReadonlySet<ChordInterval>;
  /** Number of frets in the diagram. */
  readonly length: number;
  /** Whether the diagram shows open strings before the first fret, and marks muted strings with a cross. */
  readonly showOpenStrings?: boolean;
  /** Returns the text below the diagram in a key, with a line feed between lines. */
  readonly legend?: (key: MusicNote) => string | undefined;
  /** Identifies the diagram on the page that a tap opens, so that the diagram can move there in an animation. */
  readonly heroTag?: unknown;
  /** Returns the title of the page that a tap opens. Without the function, the title is the name of the key. */
  readonly pageTitle?: (key: MusicNote) => string;
  /** Creates the page that a tap opens. Without the function, the page shows only this diagram. */
  readonly page?: () => ReactElement;
}
