/** Finds the visible section of a long list, and decides when to show the button that opens the side panel. */

import { atom } from 'nanostores';

/** Title and height of each section, in the order of the list. */
export type Sections = ReadonlyMap<string, number>;

/** Returns the index of the section at a scroll offset, or undefined below the last section. */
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

/** Time from the start of scrolling until the button that opens the side panel appears. */
const SHOW_DELAY_MS = 500;
/** Time from the end of scrolling until the button that opens the side panel disappears. */
const HIDE_DELAY_MS = 1000;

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
    if (now - this.scrollStartMs > SHOW_DELAY_MS) this.handleVisible.set(true);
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
    }, HIDE_DELAY_MS);
  }
}
