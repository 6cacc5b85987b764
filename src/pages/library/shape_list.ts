/**
 * Builds the lists of the arpeggio and scale libraries. A "shape" is an arpeggio or scale at one position of the neck.
 */

import type { AppLocalizations } from '../../l10n/app_localizations';
import { joinNames } from '../../l10n/typeset';
import type { LibraryGroupBy } from '../../library/group_by';
import type { LibrarySort } from '../../library/library_sort';
import { type FretLists, lowestFretOf } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import type { SortableEnum } from '../../theory/sortable_enum';
import type { SortRules } from './selectors/sort_menu';
import type { LibraryListSection, LibraryTilesRow } from './template/list/library_section';

/**
 * The four ways to group a list of arpeggios or scales. Example: type "C7" belongs to family "Dominant", and position
 * "E position" belongs to system "CAGED".
 */
export interface ShapeLevels<Level extends LibraryGroupBy> {
  readonly family: Level;
  readonly type: Level;
  readonly system: Level;
  readonly position: Level;
}

interface Shape {
  readonly position: {
    frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): FretLists | undefined;
  };
  readonly rank: number;
}

interface ShapeDrawing {
  readonly intervals: ReadonlySet<ChordInterval>;
  /** Number of frets in the diagram. Undefined if the diagram shows the whole neck. */
  readonly length?: number | undefined;
  /** Id of the arpeggio or scale, unique on the library page and the same in all musical keys. */
  readonly id: string;
}

/** Arpeggios or scales that the learner has selected, and how the list groups them. */
interface ShapeList<Group extends SortableEnum, Item extends Shape> {
  readonly texts: AppLocalizations;
  readonly rootKey: MusicNote;
  readonly sort: LibrarySort;
  readonly levels: ShapeLevels<LibraryGroupBy>;
  /** Groups in display order. A list that is grouped by position has groups such as "E position". */
  readonly groups: ReadonlyMap<LibraryGroupBy, readonly Group[]>;
  readonly shapes: readonly Item[];
  readonly matches: (group: Group, shape: Item) => boolean;
  readonly drawing: (shape: Item) => ShapeDrawing;
  /** Text for a section in which no arpeggio or scale matches the selection. */
  readonly emptyText: string;
}

interface ShapeSection extends LibraryListSection {
  readonly rows: readonly LibraryTilesRow[];
}

export function shapeSections<Group extends SortableEnum, Item extends Shape>(
  list: ShapeList<Group, Item>,
): ShapeSection[] {
  const { texts, rootKey, sort, groups, matches, emptyText } = list;
  return (groups.get(sort.primaryLevel) ?? []).map(section => {
    const shapes = list.shapes.filter(shape => matches(section, shape));
    const rows = sort.secondaryLevel ? (groups.get(sort.secondaryLevel) ?? []) : [undefined];
    return {
      id: `${section}`,
      title: section.title(texts, rootKey),
      emptyText,
      rows: rows
        .map(row => shapeRow(list, section, row, row ? shapes.filter(shape => matches(row, shape)) : shapes))
        .filter(({ tiles }) => tiles.length > 0),
    };
  });
}

function shapeRow<Group extends SortableEnum, Item extends Shape>(
  list: ShapeList<Group, Item>,
  section: Group,
  row: Group | undefined,
  shapes: readonly Item[],
): LibraryTilesRow {
  const { texts, rootKey } = list;
  const sectionTitle = (key: MusicNote) => section.title(texts, key);
  const rowTitle = (key: MusicNote) => row?.subtitle(texts, key);
  return {
    id: `${row ?? ''}`,
    title: () => {
      const title = rowTitle(rootKey);
      return title === sectionTitle(rootKey) ? undefined : title;
    },
    tiles: shapes
      .toSorted((a, b) => a.rank - b.rank)
      .map(shape => {
        const { id, intervals, length } = list.drawing(shape);
        const transposed = (key: MusicNote) => {
          const notes = shape.position.frets(intervals, key) ?? [];
          return { notes, length: length ?? (lowestFretOf(notes) === 0 ? 13 : 12) };
        };
        return {
          wide: length === undefined,
          diagram: () => ({
            ...transposed(rootKey),
            transposed,
            intervals,
            legend: key => (length === undefined ? undefined : shapeLegend(list, shape, key)),
            heroTag: id,
            pageTitle: key => pageTitle(list, sectionTitle(key), rowTitle(key)),
          }),
        };
      }),
  };
}

/**
 * Returns the text below a diagram: type and position. Omits values that a title already shows, and values that are the
 * same for all diagrams of the list.
 */
function shapeLegend<Group extends SortableEnum, Item extends Shape>(
  { texts, sort, levels, groups, matches }: ShapeList<Group, Item>,
  shape: Item,
  key: MusicNote,
): string | undefined {
  const lines = [levels.type, levels.position]
    .filter(level => level !== sort.primaryLevel && level !== sort.secondaryLevel)
    .map(level => groups.get(level) ?? [])
    .filter(groups => groups.length > 1)
    .map(groups => groups.find(group => matches(group, shape))?.subtitle(texts, key) ?? '');
  return lines.length > 0 ? joinNames(lines, '\n') : undefined;
}

/**
 * Returns the title of the page that a diagram opens: section and row, such as "CAGED - Major". The section is omitted
 * if the row makes it clear: "C7" instead of "Dominant - C7".
 */
function pageTitle(
  { sort, levels }: Pick<ShapeList<SortableEnum, Shape>, 'sort' | 'levels'>,
  section: string,
  row: string | undefined,
): string {
  if (row === undefined) return section;
  const { primaryLevel, secondaryLevel } = sort;
  const rowIsEnough =
    (primaryLevel === levels.family && secondaryLevel === levels.type) ||
    (primaryLevel === levels.system && secondaryLevel === levels.position);
  return rowIsEnough ? row : joinNames([section, row], ' - ');
}

export function shapeSortRules<Level extends LibraryGroupBy>(levels: ShapeLevels<Level>): SortRules<Level> {
  const { family, type, system, position } = levels;
  const usualRows = new Map([
    [family, type],
    [system, family],
    [position, family],
  ]);
  return {
    levels: [family, type, system, position],
    secondaryBypass: primary => usualRows.get(primary),
    ignoreSecondary: (primary, candidate) =>
      candidate === primary ||
      (primary === type && candidate === family) ||
      (primary === position && candidate === system),
  };
}
