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
import { StyledText } from '../../../../widgets/text/styled_text';
import { LibraryLineView } from './library_line_view';
import { type LibraryLine, libraryLines } from './library_lines';
import styles from './library_list.module.css';
import type { LibrarySection } from './library_section';
import { estimateLineHeight, HEADING_HEIGHT } from './line_height';
import { getStartOffset, type ScrollMemory, useStablePosition } from './scroll_memory';
import { useListLayout } from './use_list_layout';

interface LibraryListProps {
  sections: readonly LibrarySection[];
  rowSize: Setting<number>;
  keyMenuType: KeyMenuType;
  /** Scrolling element that contains the list. */
  scroller: HTMLElement;
  /** Height of the header above the list, in pixels. */
  top: number;
  /** Scroll position with which the list opens. The list updates this value while the learner scrolls. */
  memory: ScrollMemory;
}

/** List of a library page. Draws only the lines in view, because a list can have thousands of diagrams. */
export function LibraryList({ sections, rowSize, keyMenuType, scroller, top, memory }: LibraryListProps) {
  const layout = useListLayout(rowSize, scroller);
  const layoutKey = Object.values(layout).join();
  const lines = useMemo(() => libraryLines(sections, layout.rowSize), [sections, layout.rowSize]);
  const getItemKey = useCallback((index: number) => `${layoutKey} ${lines[index]?.id}`, [layoutKey, lines]);
  const startOffset = getStartOffset(top, layout.height);
  const lookOf = ({ look }: LibraryLine) => `${layoutKey}: ${look}`;

  const virtualizer = useVirtualizer<HTMLElement, HTMLElement>({
    count: lines.length,
    getScrollElement: () => scroller,
    getItemKey,
    estimateSize(index) {
      const line = lines[index] as LibraryLine;
      const { heights } = memory;
      return heights.get(getItemKey(index)) ?? heights.get(lookOf(line)) ?? estimateLineHeight(line, layout);
    },
    measureElement(element, entry, virtualizer) {
      const height = measureElement(element, entry, virtualizer);
      const index = virtualizer.indexFromElement(element);
      memory.heights.set(getItemKey(index), height).set(lookOf(lines[index] as LibraryLine), height);
      return height;
    },
    rangeExtractor: useDrawnRange(layoutKey),
    scrollMargin: top,
    scrollPaddingStart: HEADING_HEIGHT - memory.hiddenHeight,
    initialOffset: Math.max(memory.offset, startOffset),
  });
  useStablePosition(virtualizer, { lines, layoutKey, startOffset }, memory);
  // A new layout needs a new function: React then calls the ref again, which measures all lines in view.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const measure = useCallback(
    (element: HTMLElement | null) => virtualizer.measureElement(element),
    [layoutKey],
  );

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
                <span dir="auto">
                  <StyledText>{heading.title}</StyledText>
                </span>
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
 * Returns a function that selects the visible lines of the list. The function always selects the same number of lines,
 * because replacing a line is faster than removing a line and later adding another line.
 */
function useDrawnRange(layoutKey: string): (range: Range) => number[] {
  const spare = useDeferredValue(1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new layout needs another number of lines
  return useMemo(() => {
    let size = 0;
    return ({ startIndex, endIndex, count }) => {
      size = Math.max(size, endIndex - startIndex + 1 + 2 * spare);
      const first = Math.max(Math.min(startIndex - spare, count - size), 0);
      return Array.from({ length: Math.min(size, count - first) }, (_, index) => first + index);
    };
  }, [layoutKey, spare]);
}

interface ShownSection {
  section: number;
  start: number;
  height: number;
  /** Total height of the list rows above the visible part of the section, in pixels. An empty space replaces them. */
  space: number;
  items: VirtualItem[];
}

/** Groups the rendered lines of the list by section. The height of a section includes lines outside the view. */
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
      // During a fast scroll, the virtualizer shifts all list rows by this number of pixels, to avoid jumps. The
      // section must be shifted by the same number.
      const shift = (all[item.index]?.start ?? item.start) - item.start;
      const first = lines.findIndex(line => line.section === section);
      const end = lines.findLastIndex(line => line.section === section);
      const start = (all[first]?.start ?? 0) - shift;
      const below = lines[first]?.kind === 'heading' ? HEADING_HEIGHT : 0;
      const height = (all[end]?.end ?? 0) - shift - start;
      last = { section, start, height, space: Math.max(item.start - start - below, 0), items: [] };
      shown.push(last);
    }
    if (lines[item.index]?.kind !== 'heading') last.items.push(item);
  }
  return shown;
}
