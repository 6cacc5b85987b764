/** The pages and dialogs that lie over the home page, and what opening, closing and going back do to them. */

import { atom } from 'nanostores';
import type { ReactElement } from 'react';

/**
 * How a page comes in and leaves: `swipe` closes with a drag that starts anywhere on it, `page` with one from its
 * edge, `popup` rises from below, takes the place of everything above the home page and can't be swiped away.
 */
export type RouteKind = 'swipe' | 'page' | 'popup';

export interface StackEntry {
  readonly id: number;
  readonly kind: RouteKind | 'dialog';
  readonly element: ReactElement;
  /** `leaving`: closed, but still drawn until its motion has ended. `replaced`: closed, drawn until it is covered. */
  readonly status: 'open' | 'leaving' | 'replaced';
  /** Whether it rests in its place, so that what lies under a page needs no drawing. */
  readonly settled: boolean;
}

interface OpenEntry {
  readonly finish: (result: unknown) => void;
  guard?: () => void;
}

/** Told by the stack how many pages and dialogs are open, so that the browser's history follows. */
export type DepthListener = (depth: number) => void;

export class PageStack {
  readonly entries = atom<readonly StackEntry[]>([]);
  /** Where a page's own motion ends the leaving; an entry without one is removed as soon as it is closed. */
  private readonly movers = new Set<number>();
  private readonly open_ = new Map<number, OpenEntry>();
  private lastId = 0;

  constructor(private readonly onDepth: DepthListener = () => {}) {}

  /** How many pages and dialogs are open above the home page. */
  get depth(): number {
    return this.open_.size;
  }

  open(element: ReactElement, kind: StackEntry['kind'], { replaceTop = false } = {}): Promise<unknown> {
    const id = ++this.lastId;
    return new Promise(finish => {
      const below = this.entries.get();
      const top = this.top;
      const replaced = below.filter(
        entry => this.open_.has(entry.id) && (kind === 'popup' || (replaceTop && entry.id === top)),
      );
      const results = replaced.map(entry => this.take(entry.id));
      this.open_.set(id, { finish });
      this.entries.set([
        ...below.map(entry => (replaced.includes(entry) ? { ...entry, status: 'replaced' as const } : entry)),
        { id, kind, element, status: 'open', settled: kind === 'dialog' },
      ]);
      this.onDepth(this.depth);
      for (const entry of results) entry?.finish(undefined);
    });
  }

  isOpen(id: number): boolean {
    return this.open_.has(id);
  }

  /** Closes one page or dialog, whatever lies above it. A second call does nothing. */
  close(id: number, result?: unknown): void {
    const closed = this.take(id);
    if (!closed) return;
    const entries = this.entries.get();
    const isTop = this.top === undefined || this.top < id;
    if (isTop && this.movers.has(id)) {
      this.entries.set(
        entries.map(entry => (entry.id === id ? { ...entry, status: 'leaving', settled: false } : entry)),
      );
    } else {
      this.remove(id);
    }
    this.onDepth(this.depth);
    closed.finish(result);
  }

  closeTop(result?: unknown): void {
    if (this.top !== undefined) this.close(this.top, result);
  }

  /** Goes back as the system's back does: the topmost closes without a result, unless it is guarded. */
  back(): void {
    if (this.top === undefined) return;
    const guard = this.open_.get(this.top)?.guard;
    if (guard) guard();
    else this.close(this.top);
  }

  /** While a guard stands, going back calls it instead of closing the page, and the page can't be swiped away. */
  setGuard(id: number, guard: (() => void) | undefined): void {
    const entry = this.open_.get(id);
    if (entry) entry.guard = guard;
  }

  canSwipe(id: number): boolean {
    return this.top === id && !this.open_.get(id)?.guard;
  }

  /** The entry will say itself when its leaving has ended, with `remove`. */
  setMover(id: number, moves: boolean): void {
    if (moves) this.movers.add(id);
    else this.movers.delete(id);
  }

  setSettled(id: number, settled: boolean): void {
    const entries = this.entries.get();
    const entry = entries.find(candidate => candidate.id === id);
    if (!entry || entry.settled === settled || entry.status !== 'open') return;
    this.entries.set(
      entries
        .filter(
          other => !(settled && entry.kind !== 'dialog' && other.status === 'replaced' && other.id < id),
        )
        .map(other => (other.id === id ? { ...other, settled } : other)),
    );
  }

  remove(id: number): void {
    this.movers.delete(id);
    this.entries.set(this.entries.get().filter(entry => entry.id !== id));
  }

  private get top(): number | undefined {
    let top: number | undefined;
    for (const id of this.open_.keys()) top = id;
    return top;
  }

  private take(id: number): OpenEntry | undefined {
    const entry = this.open_.get(id);
    this.open_.delete(id);
    return entry;
  }
}
