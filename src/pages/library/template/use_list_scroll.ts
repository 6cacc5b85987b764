import { useEffect, useState } from 'react';

/** A movement shorter than this says nothing about where the learner is heading. */
const SLACK = 4;

/** Whether the list was last scrolled towards its beginning, so that the bar has a place. */
export function useBarVisible(
  scroller: HTMLElement | null,
): [visible: boolean, setVisible: (on: boolean) => void] {
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    if (!scroller) return;
    let last = scroller.scrollTop;
    /** The list moves by itself too, after a touch of a toggle; then the bar stays where the finger is. */
    let byHand = true;
    const touch = (event: Event) => {
      byHand = scroller.contains(event.target as Node);
    };
    const follow = () => {
      const { scrollTop, scrollHeight, clientHeight } = scroller;
      const way = scrollTop - last;
      if (Math.abs(way) < SLACK) return;
      last = scrollTop;
      // Beyond its ends a list only swings back.
      const swings = way < 0 ? scrollTop >= scrollHeight - clientHeight : scrollTop <= 0;
      if (byHand && !swings) setVisible(way < 0);
    };
    const listening = new AbortController();
    // Before the list draws new lines: to look at heights after that would have the page laid out once more.
    const early = { passive: true, capture: true, signal: listening.signal };
    scroller.addEventListener('scroll', follow, early);
    for (const type of ['pointerdown', 'wheel', 'keydown']) window.addEventListener(type, touch, early);
    return () => listening.abort();
  }, [scroller]);
  return [visible, setVisible];
}

/** Whether the header, which the scroller begins with, is out of view. */
export function useCollapsed(scroller: HTMLElement | null): boolean {
  const [collapsed, setCollapsed] = useState(false);
  useEffect(() => {
    if (!scroller) return;
    const header = scroller.firstElementChild as HTMLElement;
    const follow = () => setCollapsed(scroller.scrollTop >= header.offsetHeight);
    follow();
    scroller.addEventListener('scroll', follow, { passive: true, capture: true });
    return () => scroller.removeEventListener('scroll', follow, { capture: true });
  }, [scroller]);
  return collapsed;
}
