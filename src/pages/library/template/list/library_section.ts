/**
 * Data model of a library list: sections contain rows, and rows contain diagrams. A page creates the whole list in
 * advance, but with functions for titles and diagrams, which run only for the rows in view.
 */

import type { ReactElement, ReactNode } from 'react';
import type { FretLists } from '../../../../theory/neck/frets';
import type { ChordInterval } from '../../../../theory/notes/chord_interval';
import type { MusicNote } from '../../../../theory/notes/music_note';

export type LibrarySection = LibraryListSection | LibraryMessageSection;

/** Section with a heading, which stays at the top of the view while the rows of the section scroll. */
export interface LibraryListSection {
  /** Id of the section, unique on the page. Stays the same when the learner changes the selection. */
  readonly id: string;
  readonly title: string;
  /** Text that an empty section shows instead of its rows. */
  readonly emptyText: string;
  readonly rows: readonly LibraryRow[];
}

/** Section that contains only a short message, without a heading or rows. */
interface LibraryMessageSection {
  readonly id: string;
  readonly message: ReactNode;
}

type LibraryRow = LibraryTilesRow | LibraryContentRow;

interface LibraryRowBase {
  /** Id of a row in a library list. Rows in different sections can have the same id. */
  readonly id: string;
  readonly title?: (() => string | undefined) | undefined;
}

/** Row of diagrams. If the row has more diagrams than fit on a line, the row wraps into several lines. */
export interface LibraryTilesRow extends LibraryRowBase {
  readonly tiles: readonly LibraryTile[];
}

/** Row of a library list that contains custom elements instead of diagrams, each on its own line. */
export interface LibraryContentRow extends LibraryRowBase {
  readonly contents: readonly (() => ReactElement)[];
}

/** Returns the number of diagrams and custom elements in a library list. */
export const countItems = (sections: readonly LibrarySection[]): number =>
  sections
    .flatMap(section => ('rows' in section ? section.rows : []))
    .reduce((sum, row) => sum + ('tiles' in row ? row.tiles : row.contents).length, 0);

export interface LibraryTile {
  /** Whether the diagram fills a whole line, because it shows the whole neck. */
  readonly wide?: boolean;
  readonly diagram: () => LibraryDiagram;
}

/** Diagram in a library list. The notes are in the key that the learner has selected. */
export interface LibraryDiagram {
  readonly notes: FretLists;
  readonly intervals: ReadonlySet<ChordInterval>;
  /** Number of frets in the diagram. */
  readonly length: number;
  /** Returns the diagram in another key. The learner can select the key on the page that a tap on the diagram opens. */
  readonly transposed?: (key: MusicNote) => Pick<LibraryDiagram, 'notes' | 'length'>;
  /** Whether the diagram shows open strings before the first fret, and marks muted strings with a cross. */
  readonly showOpenStrings?: boolean;
  /** Returns the text below the diagram for the selected musical key. The text can have several lines. */
  readonly legend?: (key: MusicNote) => string | undefined;
  /** Id for the animation that moves the diagram from the list to its own page. */
  readonly heroTag?: unknown;
  /** Returns the title of the page that a tap on the diagram opens. The default title is the musical key. */
  readonly pageTitle?: (key: MusicNote) => string;
  /** Creates the page that a tap on the diagram opens. The default page shows only this diagram. */
  readonly page?: () => ReactElement;
}
