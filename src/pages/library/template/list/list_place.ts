/** Where a list is scrolled to: it opens where it was left, and keeps in view what the learner looks at. */

import type { Virtualizer } from '@tanstack/react-virtual';
import { useLayoutEffect, useRef } from 'react';
import { findLine, type LibraryLine } from './library_lines';
import { HEADING_HEIGHT } from './line_height';

/** Where a list was left, and how high its lines were, by themselves and by their look. */
export interface ListPlace {
  offset: number;
  readonly heights: Map<string, number>;
}

/** While the app runs, every list opens where it was left. */
const places = new WeakMap<object, ListPlace>();

export function placeOf(kind: object): ListPlace {
  const place = places.get(kind) ?? { offset: 0, heights: new Map() };
  places.set(kind, place);
  return place;
}

/** The lower end of the header, which holds its title. */
const TITLE_HEIGHT = 68;

/**
 * Where a list stands that nobody has scrolled yet. On a low screen, as that of a phone on its side, the whole
 * header would leave it no room: there the title alone is in view.
 */
export const restingOffset = (headerHeight: number, pageHeight: number) =>
  pageHeight < 2 * headerHeight ? headerHeight - TITLE_HEIGHT : 0;

interface ListForm {
  readonly lines: readonly LibraryLine[];
  /** What the heights of the lines depend on. */
  readonly form: string;
  readonly rest: number;
}

/** Moves the list when other lines are shown, or the same ones are cut or drawn in another way. */
export function usePlace(
  virtualizer: Virtualizer<HTMLElement, HTMLElement>,
  { lines, form, rest }: ListForm,
  place: ListPlace,
): void {
  const seen = useRef<ListForm & { line: LibraryLine | undefined; start: number | undefined }>(undefined);
  useLayoutEffect(() => {
    const offset = virtualizer.scrollOffset ?? 0;
    const top = virtualizer.options.scrollMargin;
    const { current } = seen;
    if (current?.line && offset > top && (current.lines !== lines || current.form !== form)) {
      const index = findLine(lines, current.line);
      const hasMoved = virtualizer.measurementsCache[index]?.start !== current.start;
      if (index < 0) virtualizer.scrollToOffset(top);
      else if (hasMoved || current.form !== form) virtualizer.scrollToIndex(index, { align: 'start' });
    } else if (current && current.rest !== rest && offset <= Math.max(current.rest, rest)) {
      virtualizer.scrollToOffset(rest);
    }
    const first = virtualizer.getVirtualItemForOffset(offset + HEADING_HEIGHT);
    seen.current = { lines, form, rest, line: first && lines[first.index], start: first?.start };
    place.offset = offset > rest ? offset : 0;
  });
}
