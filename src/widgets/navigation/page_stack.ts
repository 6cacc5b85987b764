/** Stack of the pages and dialogs above the home page, with the rules for opening, closing and going back. */

import { atom } from 'nanostores';
import type { ReactElement } from 'react';

/**
 * Animation and swipe gesture of a page. A `swipe` page closes with a drag that starts anywhere on the page, a `page`
 * only with a drag from its edge. A `popup` opens from below and can't be swiped away.
 */
export type RouteKind = 'swipe' | 'page' | 'popup';

export interface StackEntry {
  readonly id: number;
  readonly kind: RouteKind | 'dialog';
  readonly element: ReactElement;
  /**
   * Closed pages stay visible for a moment: a `leaving` page until its closing animation ends, a `replaced` page until
   * the new page covers it.
   */
  readonly status: 'open' | 'leaving' | 'replaced';
  /** True if the page opens without an animation. */
  readonly instantly: boolean;
  /** True once the opening animation has ended. The page then covers all pages below it, which are no longer drawn. */
  readonly settled: boolean;
}

export interface OpenOptions {
  /** Pages that the new page replaces: the topmost page, or all pages. */
  readonly replaces?: 'top' | 'all' | undefined;
  readonly instantly?: boolean | undefined;
}

interface OpenEntry {
  readonly finish: (result: unknown) => void;
  readonly closed: Promise<unknown>;
  guard?: () => void;
}

export class PageStack {
  readonly entries = atom<readonly StackEntry[]>([]);
  private readonly opened = new Map<number, OpenEntry>();
  /** Ids of pages and dialogs with a closing animation. After closing, they stay visible until `remove` is called. */
  private readonly keptUntilRemoved = new Set<number>();
  private lastId = 0;

  private reportDepth: (depth: number) => void = () => {};

  /**
   * Function that receives the number of open pages and dialogs. The function is called after a page or dialog has
   * been opened or closed, and after each call of `back`.
   */
  set onDepth(report: (depth: number) => void) {
    this.reportDepth = report;
    if (this.opened.size > 0) report(this.opened.size);
  }

  open(
    element: ReactElement,
    kind: StackEntry['kind'],
    { replaces: closes, instantly = false }: OpenOptions = {},
  ): Promise<unknown> {
    const id = ++this.lastId;
    const top = this.top;
    const replaces = (other: number) => closes === 'all' || (closes === 'top' && other === top);
    const replaced = [...this.opened].filter(([other]) => replaces(other));
    for (const [other] of replaced) this.opened.delete(other);

    const { promise, resolve } = withResolver();
    this.opened.set(id, { finish: resolve, closed: promise });
    this.entries.set([
      ...this.entries
        .get()
        .map(entry =>
          entry.status === 'open' && replaces(entry.id) ? { ...entry, status: 'replaced' as const } : entry,
        ),
      { id, kind, element, status: 'open', instantly, settled: false },
    ]);
    this.reportDepth(this.opened.size);
    for (const [, entry] of replaced) entry.finish(undefined);
    return promise;
  }

  isOpen(id: number): boolean {
    return this.opened.has(id);
  }

  /** Calls `action` when the page is closed or replaced, without waiting for its closing animation. */
  whenClosed(id: number, action: () => void): void {
    this.opened.get(id)?.closed.then(action);
  }

  /** Resolves when all opened pages and dialogs are closed. Popups, such as the welcome page, may still be open. */
  whenReturned(): Promise<void> {
    return this.until(({ kind, status }) => kind === 'popup' || status !== 'open');
  }

  /** Resolves when the opening and closing animations of all pages have ended. */
  whenSettled(): Promise<void> {
    return this.until(({ kind, status, settled }) => kind === 'dialog' || (status === 'open' && settled));
  }

  private async until(holds: (entry: StackEntry) => boolean): Promise<void> {
    while (!this.entries.get().every(holds))
      await new Promise<void>(resolve => {
        const stop = this.entries.listen(() => {
          stop();
          resolve();
        });
      });
  }

  /** Closes one page or dialog. Pages and dialogs above it stay open. A second call does nothing. */
  close(id: number, result?: unknown, { instantly = false } = {}): void {
    const closed = this.opened.get(id);
    if (!closed) return;
    const moves = id === this.top && this.keptUntilRemoved.has(id) && !instantly;
    this.opened.delete(id);
    this.entries.set(
      this.entries.get().flatMap(entry => {
        if (entry.id === id) return moves ? { ...entry, status: 'leaving', settled: false } : [];
        return entry.status === 'replaced' && entry.id < id ? [] : entry;
      }),
    );
    this.reportDepth(this.opened.size);
    closed.finish(result);
  }

  /** Closes all pages and dialogs. Only the topmost page or dialog has a closing animation. */
  closeAll(): void {
    for (const id of [...this.opened.keys()]) this.close(id);
  }

  /** Closes the topmost page without a result. If the page uses `useBackGuard`, calls its handler instead. */
  back(options?: { instantly?: boolean }): void {
    if (this.top === undefined) return;
    this.leave(this.top, options);
    // If the page is still open, restores the history entry that the browser's Back button removed.
    this.reportDepth(this.opened.size);
  }

  leave(id: number, options?: { instantly?: boolean }): void {
    const guard = this.opened.get(id)?.guard;
    if (guard) guard();
    else this.close(id, undefined, options);
  }

  /** Sets a handler for the Back button. With a handler, neither the Back button nor a swipe closes the page. */
  setGuard(id: number, guard: (() => void) | undefined): void {
    const entry = this.opened.get(id);
    if (entry) entry.guard = guard;
  }

  /** Keeps a page or dialog visible after closing, until `remove` is called at the end of its closing animation. */
  keepUntilRemoved(id: number): void {
    this.keptUntilRemoved.add(id);
  }

  canSwipe(id: number): boolean {
    const entry = this.entries.get().find(candidate => candidate.id === id);
    return id === this.top && entry?.settled === true && !this.opened.get(id)?.guard;
  }

  setSettled(id: number, settled: boolean): void {
    const entries = this.entries.get();
    const entry = entries.find(candidate => candidate.id === id);
    if (entry?.status !== 'open' || entry.settled === settled) return;
    const covers = settled && entry.kind !== 'dialog';
    this.entries.set(
      entries
        .filter(other => !(covers && other.status === 'replaced' && other.id < id))
        .map(other => (other === entry ? { ...entry, settled } : other)),
    );
  }

  remove(id: number): void {
    this.keptUntilRemoved.delete(id);
    this.entries.set(this.entries.get().filter(entry => entry.id !== id || entry.status === 'open'));
  }

  /** Id of the topmost page or dialog. Undefined if only the home page is open. */
  get top(): number | undefined {
    return [...this.opened.keys()].at(-1);
  }
}

function withResolver() {
  let resolve: (result: unknown) => void = () => {};
  const promise = new Promise<unknown>(done => {
    resolve = done;
  });
  return { promise, resolve };
}
