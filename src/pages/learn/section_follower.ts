/** Which section of a long list is in view, and when the panel that lists the sections shows itself. */

import { atom } from 'nanostores';

/** The sections' titles and heights in list order; the heights add up to the list's scroll offsets. */
export type Sections = ReadonlyMap<string, number>;

/** The section at a scroll offset; none beyond the last one. */
export function sectionAt(sections: Sections, offset: number): number | undefined {
  let end = 0;
  const index = [...sections.values()].findIndex(height => {
    end += height;
    return offset < end;
  });
  return index < 0 ? undefined : index;
}

export function startOf(sections: Sections, index: number): number {
  return [...sections.values()].slice(0, index).reduce((sum, height) => sum + height, 0);
}

/** How long the learner scrolls before the tab shows, and rests before it hides. */
const SCROLLING_TIME = 500;
const RESTING_TIME = 1000;

export class SectionFollower {
  readonly currentIndex = atom(0);
  readonly expanded = atom(false);
  readonly handleVisible = atom(false);
  sections: Sections = new Map();
  private scrollStartMs = 0;
  private hideTimer: ReturnType<typeof setTimeout> | undefined;

  onScroll(offset: number): void {
    const now = Date.now();
    this.scrollStartMs ||= now;
    if (now - this.scrollStartMs > SCROLLING_TIME) this.handleVisible.set(true);
    this.currentIndex.set(sectionAt(this.sections, offset) ?? this.currentIndex.get());
    this.resetTimer();
  }

  setExpanded(expanded: boolean): void {
    this.expanded.set(expanded);
    this.handleVisible.set(true);
    this.resetTimer();
  }

  dispose(): void {
    clearTimeout(this.hideTimer);
  }

  private resetTimer(): void {
    clearTimeout(this.hideTimer);
    if (this.expanded.get()) return;
    this.hideTimer = setTimeout(() => {
      this.scrollStartMs = 0;
      this.handleVisible.set(false);
    }, RESTING_TIME);
  }
}
