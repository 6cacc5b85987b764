import { useEffect, useState } from 'react';

/** Longest finger movement that counts as a tap and not as scrolling, in pixels. */
const TAP_TOLERANCE = 8;

/** Hides the bar when the learner scrolls down, and shows the bar after scrolling up. Ignores scrolling by code. */
export function useBarVisible(
  scroller: HTMLElement | null,
): [visible: boolean, setVisible: (on: boolean) => void] {
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    if (!scroller) return;
    /** True if the learner's last gesture scrolls up, false if it scrolls down, `undefined` without a new gesture. */
    let scrollsUp: boolean | undefined;
    let finger = 0;
    const listening = new AbortController();
    const passive = { passive: true, signal: listening.signal };
    const wheel = ({ deltaY }: WheelEvent) => {
      scrollsUp = deltaY < 0;
    };
    const touch = ({ type, touches: [touch] }: TouchEvent) => {
      const way = (touch?.clientY ?? finger) - finger;
      if (type === 'touchmove' && Math.abs(way) < TAP_TOLERANCE) return;
      finger += way;
      if (type === 'touchmove') scrollsUp = way > 0;
    };
    const scroll = () => {
      if (scrollsUp !== undefined) setVisible(scrollsUp);
      scrollsUp = undefined;
    };
    scroller.addEventListener('wheel', wheel, passive);
    scroller.addEventListener('touchstart', touch, passive);
    scroller.addEventListener('touchmove', touch, passive);
    scroller.addEventListener('scroll', scroll, passive);
    return () => listening.abort();
  }, [scroller]);
  return [visible, setVisible];
}

/** Returns true after the learner has scrolled past the header, which is the first child of `scroller`. */
export function useCollapsed(scroller: HTMLElement | null): boolean {
  const [collapsed, setCollapsed] = useState(false);
  useEffect(() => {
    if (!scroller) return;
    const header = scroller.firstElementChild as HTMLElement;
    let known = false;
    const follow = () => {
      const collapsed = scroller.scrollTop >= header.offsetHeight;
      if (collapsed !== known) setCollapsed(collapsed);
      known = collapsed;
    };
    follow();
    // Calls `follow` in the capture phase, before the list adds lines to the page. If `follow` read the header's height
    // later, the browser would have to calculate the layout twice.
    scroller.addEventListener('scroll', follow, { passive: true, capture: true });
    return () => scroller.removeEventListener('scroll', follow, { capture: true });
  }, [scroller]);
  return collapsed;
}
