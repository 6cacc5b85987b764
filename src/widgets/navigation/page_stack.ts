/** The pages and dialogs that lie over the home page, and what opening, closing and going back do to them. */

import { atom } from 'nanostores';
import type { ReactElement } from 'react';

/**
 * How a page comes in and leaves: `swipe` closes with a drag that starts anywhere on it, `page` with one from its
 * edge, `popup` rises from below and can't be swiped away.
 */
export type RouteKind = 'swipe' | 'page' | 'popup';

export interface StackEntry {
  readonly id: number;
  readonly kind: RouteKind | 'dialog';
  readonly element: ReactElement;
  /** `leaving`: closed, drawn until its motion has ended. `replaced`: closed, drawn until it is covered. */
  readonly status: 'open' | 'leaving' | 'replaced';
  /** Whether it is in its place at once, without a way there. */
  readonly instantly: boolean;
  /** Whether it rests in its place, so that what lies under a page needs no drawing. */
  readonly settled: boolean;
}

export interface OpenOptions {
  /** What closes as soon as the new page covers it: the topmost one, or everything above the home page. */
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
  /** Those that say themselves when their leaving has ended; all others vanish as soon as they are closed. */
  private readonly movers = new Set<number>();
  private lastId = 0;

  private tellDepth: (depth: number) => void = () => {};

  /** Told how many pages and dialogs are open, if any are, and whenever that may have changed. */
  set onDepth(tell: (depth: number) => void) {
    this.tellDepth = tell;
    if (this.opened.size > 0) tell(this.opened.size);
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
    this.tellDepth(this.opened.size);
    for (const [, entry] of replaced) entry.finish(undefined);
    return promise;
  }

  isOpen(id: number): boolean {
    return this.opened.has(id);
  }

  /** Runs once the page was closed or another took its place, while it is still drawn. */
  whenClosed(id: number, action: () => void): void {
    this.opened.get(id)?.closed.then(action);
  }

  /** Resolves as soon as nothing is open but what rose over the home page by itself. */
  whenReturned(): Promise<void> {
    return this.until(({ kind, status }) => kind === 'popup' || status !== 'open');
  }

  /** Resolves as soon as no page is on its way. */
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

  /** Closes one page or dialog and leaves what lies above it. A second call does nothing. */
  close(id: number, result?: unknown, { instantly = false } = {}): void {
    const closed = this.opened.get(id);
    if (!closed) return;
    const moves = id === this.top && this.movers.has(id) && !instantly;
    this.opened.delete(id);
    this.entries.set(
      this.entries.get().flatMap(entry => {
        if (entry.id === id) return moves ? { ...entry, status: 'leaving', settled: false } : [];
        return entry.status === 'replaced' && entry.id < id ? [] : entry;
      }),
    );
    this.tellDepth(this.opened.size);
    closed.finish(result);
  }

  /** Leaves the home page alone; only the topmost page is seen leaving. */
  closeAll(): void {
    for (const id of [...this.opened.keys()]) this.close(id);
  }

  /** Goes back as the system's back does: the topmost closes without a result, unless it is guarded. */
  back(options?: { instantly?: boolean }): void {
    if (this.top === undefined) return;
    this.leave(this.top, options);
    // A guarded page stays, and the history has to learn of it.
    this.tellDepth(this.opened.size);
  }

  leave(id: number, options?: { instantly?: boolean }): void {
    const guard = this.opened.get(id)?.guard;
    if (guard) guard();
    else this.close(id, undefined, options);
  }

  /** While a guard stands, going back calls it instead of closing the page, and the page can't be swiped away. */
  setGuard(id: number, guard: (() => void) | undefined): void {
    const entry = this.opened.get(id);
    if (entry) entry.guard = guard;
  }

  /** From now on the entry is drawn while it leaves, until `remove` is called for it. */
  setMover(id: number): void {
    this.movers.add(id);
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
    this.movers.delete(id);
    this.entries.set(this.entries.get().filter(entry => entry.id !== id || entry.status === 'open'));
  }

  /** The topmost page or dialog; none where the home page lies open. */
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
