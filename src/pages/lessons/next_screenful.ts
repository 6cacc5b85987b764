/** Where a chapter is scrolled to when the learner presses on. */

import { contentBox } from '../../widgets/layout/content_box';
import { isOnePiece, piecesOf } from './pieces';

export interface Part {
  readonly top: number;
  readonly bottom: number;
}

/** What stays free over the part that comes to the top. */
const MARGIN = 12;
/** How much is shown again of what is too high for the view: a line of large text. */
const OVERLAP = 32;

/** The first part that wasn't seen whole comes to the top or, where it is higher than the view, its next piece. */
export function nextOffset(view: Part, parts: readonly Part[]): number {
  const [first] = parts.filter(({ bottom }) => bottom > view.bottom + 1).sort((a, b) => a.top - b.top);
  if (!first) return view.bottom;
  const start = first.top - MARGIN;
  const fits = first.bottom - start <= view.bottom - view.top;
  return fits ? start : Math.max(start, view.bottom - OVERLAP);
}

/** The offset at which a view shows the next screenful of a column of blocks, counted from an offset. */
export function nextScreenful(view: Element, column: Element, from: number): number {
  const { scrollTop, clientHeight, scrollHeight } = view;
  const origin = view.getBoundingClientRect().top - scrollTop;
  const parts = [...column.children]
    .flatMap(block => partsOf(block, clientHeight - MARGIN))
    .map(({ top, bottom }) => ({ top: top - origin, bottom: bottom - origin }));
  const next = nextOffset({ top: from, bottom: from + clientHeight }, parts);
  return Math.min(next, scrollHeight - clientHeight);
}

/** Whether a column of blocks goes on below what a view shows of it at an offset. */
export function isMoreBelow(view: Element, column: Element, from = view.scrollTop): boolean {
  if (from + view.clientHeight >= view.scrollHeight - 1) return false;
  // The last blocks may be gaps.
  const last = [...column.children].findLast(block => contentBox(block).height > 0);
  const end = last && extentOf(last);
  return !!end && end.bottom + view.scrollTop - from > view.getBoundingClientRect().bottom + 1;
}

/** Diagrams stay together with their captions and with those beside them, where there is room. */
function partsOf(block: Element, room: number): Part[] {
  const extent = extentOf(block);
  if (!extent) return [];
  return extent.bottom - extent.top <= room || isOnePiece(block)
    ? [extent]
    : [...block.children].flatMap(child => partsOf(child, room));
}

/** From the top of the first thing to be seen in a block to the bottom of the last one. */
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
