/** Calculates how far a chapter scrolls when the learner taps the down arrow. */

import { contentBox } from '../../widgets/layout/content_box';
import { isOnePiece, piecesOf } from '../../widgets/layout/pieces';

export interface Part {
  readonly top: number;
  readonly bottom: number;
}

/** Empty space above a block after the page has scrolled to it, in pixels. */
const TOP_MARGIN = 12;
/** Height that stays visible after scrolling down by one screenful, in pixels: one line of large text. */
const OVERLAP = 32;

/** Returns the next scroll offset: the top of the first block that is not completely visible. */
export function nextOffset(view: Part, parts: readonly Part[]): number {
  const [first] = parts.filter(({ bottom }) => bottom > view.bottom + 1).sort((a, b) => a.top - b.top);
  if (!first) return view.bottom;
  const start = first.top - TOP_MARGIN;
  const fits = first.bottom - start <= view.bottom - view.top;
  // If the block is higher than the screen, scrolls by one screenful.
  return fits ? start : Math.max(start, view.bottom - OVERLAP);
}

/** Returns the new scroll offset of a page after scrolling down by one screenful from the offset `from`. */
export function nextScreenful(view: Element, column: Element, from: number): number {
  const { scrollTop, clientHeight, scrollHeight } = view;
  const origin = view.getBoundingClientRect().top - scrollTop;
  const parts = [...column.children]
    .flatMap(block => partsOf(block, clientHeight - TOP_MARGIN))
    .map(({ top, bottom }) => ({ top: top - origin, bottom: bottom - origin }));
  const next = nextOffset({ top: from, bottom: from + clientHeight }, parts);
  return Math.min(next, scrollHeight - clientHeight);
}

/** Returns true if there is more content below the visible part of a page that is scrolled to the offset `from`. */
export function isMoreBelow(view: Element, column: Element, from = view.scrollTop): boolean {
  if (from + view.clientHeight >= view.scrollHeight - 1) return false;
  // Ignores empty blocks at the end: the learner doesn't need to scroll to them.
  const last = [...column.children].findLast(block => contentBox(block).height > 0);
  const end = last && extentOf(last);
  return !!end && end.bottom + view.scrollTop - from > view.getBoundingClientRect().bottom + 1;
}

/**
 * Splits a block into smaller parts if it is higher than the screen. Otherwise, returns the whole block as one part.
 */
function partsOf(block: Element, room: number): Part[] {
  const extent = extentOf(block);
  if (!extent) return [];
  return extent.bottom - extent.top <= room || isOnePiece(block)
    ? [extent]
    : [...block.children].flatMap(child => partsOf(child, room));
}

/** Returns the vertical position of the texts and diagrams in a block, without the empty space around them. */
function extentOf(block: Element): Part | undefined {
  const boxes = piecesOf(block)
    .map(contentBox)
    .filter(({ height }) => height > 0);
  if (boxes.length === 0) return undefined;
  return {
    top: Math.min(...boxes.map(({ top }) => top)),
    bottom: Math.max(...boxes.map(({ bottom }) => bottom)),
  };
}
