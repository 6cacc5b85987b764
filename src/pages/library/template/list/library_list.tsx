import {
  measureElement,
  type Range,
  useVirtualizer,
  type VirtualItem,
  type Virtualizer,
} from '@tanstack/react-virtual';
import { type CSSProperties, useCallback, useDeferredValue, useMemo } from 'react';
import type { Setting } from '../../../../backend/settings/setting';
import type { KeyMenuType } from '../../../../theory/notes/key_menu_type';
import { libraryRowConstraint } from '../../../../widgets/layout/constrained';
import { LibraryLineView } from './library_line_view';
import { type LibraryLine, libraryLines } from './library_lines';
import styles from './library_list.module.css';
import type { LibrarySection } from './library_section';
import { estimateLineHeight, HEADING_HEIGHT } from './line_height';
import { type ListPlace, restingOffset, usePlace } from './list_place';
import { useListLayout } from './use_list_layout';

interface LibraryListProps {
  sections: readonly LibrarySection[];
  rowSize: Setting<number>;
  keyMenuType: KeyMenuType;
  /** What the list scrolls in. */
  scroller: HTMLElement;
  /** The height of what lies above the list in the scroller. */
  top: number;
  /** The list opens there and keeps it up to date. */
  place: ListPlace;
}

/** The sections of a library page, however long: only the lines in view are there. */
export function LibraryList({ sections, rowSize, keyMenuType, scroller, top, place }: LibraryListProps) {
  const layout = useListLayout(rowSize, scroller);
  const form = Object.values(layout).join();
  const lines = useMemo(() => libraryLines(sections, layout.rowSize), [sections, layout.rowSize]);
  const getItemKey = useCallback((index: number) => `${form} ${lines[index]?.id}`, [form, lines]);
  const rest = restingOffset(top, layout.height);
  const lookOf = ({ look }: LibraryLine) => `${form}: ${look}`;

  const virtualizer = useVirtualizer<HTMLElement, HTMLElement>({
    count: lines.length,
    getScrollElement: () => scroller,
    getItemKey,
    estimateSize(index) {
      const line = lines[index] as LibraryLine;
      const { heights } = place;
      return heights.get(getItemKey(index)) ?? heights.get(lookOf(line)) ?? estimateLineHeight(line, layout);
    },
    measureElement(element, entry, virtualizer) {
      const height = measureElement(element, entry, virtualizer);
      const index = virtualizer.indexFromElement(element);
      place.heights.set(getItemKey(index), height).set(lookOf(lines[index] as LibraryLine), height);
      return height;
    },
    rangeExtractor: useWindow(form),
    scrollMargin: top,
    scrollPaddingStart: HEADING_HEIGHT,
    initialOffset: Math.max(place.offset, rest),
  });
  usePlace(virtualizer, { lines, form, rest }, place);
  // Another function for each form, so that all lines in view are measured again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const measure = useCallback((element: HTMLElement | null) => virtualizer.measureElement(element), [form]);

  const style = {
    blockSize: virtualizer.getTotalSize(),
    '--row-size': layout.rowSize,
    '--row-width': `${libraryRowConstraint(layout.rowSize)?.width ?? 1e5}px`,
  } as CSSProperties;
  return (
    <div className={styles.list} style={style}>
      {shownSections(virtualizer, lines).map(({ section, start, height, space, items }) => {
        const heading = sections[section];
        return (
          <section key={heading?.id} className={styles.section} style={{ top: start - top, height }}>
            {heading && 'title' in heading && (
              <h2 className={styles.heading}>
                <span dir="auto">{heading.title}</span>
              </h2>
            )}
            <div style={{ height: space }} />
            {items.map(({ index }) => {
              const line = lines[index] as LibraryLine;
              return (
                <div key={line.id} ref={measure} data-index={index}>
                  <LibraryLineView line={line} section={heading} keyMenuType={keyMenuType} />
                </div>
              );
            })}
          </section>
        );
      })}
    </div>
  );
}

/**
 * Which lines are drawn: always as many, so that a line leaves in the same moment as another one enters. Each
 * change costs the page a layout.
 */
function useWindow(form: string): (range: Range) => number[] {
  const spare = useDeferredValue(1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other heights ask for another number of lines
  return useMemo(() => {
    let size = 0;
    return ({ startIndex, endIndex, count }) => {
      size = Math.max(size, endIndex - startIndex + 1 + 2 * spare);
      const first = Math.max(Math.min(startIndex - spare, count - size), 0);
      return Array.from({ length: Math.min(size, count - first) }, (_, index) => first + index);
    };
  }, [form, spare]);
}

interface ShownSection {
  section: number;
  start: number;
  height: number;
  /** Between the heading and the first line that is drawn. */
  space: number;
  items: VirtualItem[];
}

/** The drawn lines by section; each section is as high as if all of its lines were. */
function shownSections(
  virtualizer: Virtualizer<HTMLElement, HTMLElement>,
  lines: readonly LibraryLine[],
): ShownSection[] {
  const shown: ShownSection[] = [];
  const items = virtualizer.getVirtualItems();
  const all = virtualizer.measurementsCache;
  for (const item of items) {
    const { section } = lines[item.index] as LibraryLine;
    let last = shown.at(-1);
    if (last?.section !== section) {
      // The virtualizer may hold its items back from where they belong while a finger flings the list.
      const held = (all[item.index]?.start ?? item.start) - item.start;
      const first = lines.findIndex(line => line.section === section);
      const end = lines.findLastIndex(line => line.section === section);
      const start = (all[first]?.start ?? 0) - held;
      const below = lines[first]?.kind === 'heading' ? HEADING_HEIGHT : 0;
      const height = (all[end]?.end ?? 0) - held - start;
      last = { section, start, height, space: Math.max(item.start - start - below, 0), items: [] };
      shown.push(last);
    }
    if (lines[item.index]?.kind !== 'heading') last.items.push(item);
  }
  return shown;
}
