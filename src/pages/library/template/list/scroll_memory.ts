/** Restores the scroll position of a library list when its page reopens and when its lines change. */

import type { Virtualizer } from '@tanstack/react-virtual';
import { useLayoutEffect, useRef } from 'react';
import { findLine, type LibraryLine } from './library_lines';
import { HEADING_HEIGHT } from './line_height';

/** Last scroll offset of a list, and the heights that were measured for its lines. */
export interface ScrollMemory {
  offset: number;
  readonly heights: Map<string, number>;
}

/** Scroll position and line heights of each library list, kept until the app is closed. */
const memories = new WeakMap<object, ScrollMemory>();

export function scrollMemoryOf(kind: object): ScrollMemory {
  const memory = memories.get(kind) ?? { offset: 0, heights: new Map() };
  memories.set(kind, memory);
  return memory;
}

/** Height of the lower part of the header, which contains the title, in pixels. */
const TITLE_HEIGHT = 68;

/**
 * Returns the scroll offset of a library list that the learner hasn't scrolled yet. On a phone in landscape, the full
 * header would fill the screen, so only its title is in view.
 */
export const getStartOffset = (headerHeight: number, pageHeight: number) =>
  pageHeight < 2 * headerHeight ? headerHeight - TITLE_HEIGHT : 0;

interface ListState {
  readonly lines: readonly LibraryLine[];
  /** Text that changes when the layout of the list changes, for example after the screen was rotated. */
  readonly layoutKey: string;
  readonly startOffset: number;
}

/** Keeps the same line at the top of the view when lines of the list are added, removed or resized. */
export function useStablePosition(
  virtualizer: Virtualizer<HTMLElement, HTMLElement>,
  { lines, layoutKey, startOffset }: ListState,
  memory: ScrollMemory,
): void {
  const seen = useRef<ListState & { line: LibraryLine | undefined; start: number | undefined }>(undefined);
  useLayoutEffect(() => {
    const offset = virtualizer.scrollOffset ?? 0;
    const top = virtualizer.options.scrollMargin;
    const { current } = seen;
    if (current?.line && offset > top && (current.lines !== lines || current.layoutKey !== layoutKey)) {
      const index = findLine(lines, current.line);
      const hasMoved = virtualizer.measurementsCache[index]?.start !== current.start;
      if (index < 0) virtualizer.scrollToOffset(top);
      else if (hasMoved || current.layoutKey !== layoutKey)
        virtualizer.scrollToIndex(index, { align: 'start' });
    } else if (
      current &&
      current.startOffset !== startOffset &&
      offset <= Math.max(current.startOffset, startOffset)
    ) {
      virtualizer.scrollToOffset(startOffset);
    }
    const first = virtualizer.getVirtualItemForOffset(offset + HEADING_HEIGHT);
    seen.current = { lines, layoutKey, startOffset, line: first && lines[first.index], start: first?.start };
    memory.offset = offset > startOffset ? offset : 0;
  });
}
