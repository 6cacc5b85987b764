import { useEffect, useState } from 'react';

/** A finger moves a little while it taps. */
const SLACK = 8;

/** Whether the learner last scrolled back, as one does to reach the bar. Where the list moves by itself says nothing. */
export function useBarVisible(
  scroller: HTMLElement | null,
): [visible: boolean, setVisible: (on: boolean) => void] {
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    if (!scroller) return;
    /** What the hand has done since the list last moved. */
    let goesBack: boolean | undefined;
    let finger = 0;
    const listening = new AbortController();
    const passive = { passive: true, signal: listening.signal };
    const wheel = ({ deltaY }: WheelEvent) => {
      goesBack = deltaY < 0;
    };
    const touch = ({ type, touches: [touch] }: TouchEvent) => {
      const way = (touch?.clientY ?? finger) - finger;
      if (type === 'touchmove' && Math.abs(way) < SLACK) return;
      finger += way;
      if (type === 'touchmove') goesBack = way > 0;
    };
    const scroll = () => {
      if (goesBack !== undefined) setVisible(goesBack);
      goesBack = undefined;
    };
    scroller.addEventListener('wheel', wheel, passive);
    scroller.addEventListener('touchstart', touch, passive);
    scroller.addEventListener('touchmove', touch, passive);
    scroller.addEventListener('scroll', scroll, passive);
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
    let known = false;
    const follow = () => {
      const collapsed = scroller.scrollTop >= header.offsetHeight;
      if (collapsed !== known) setCollapsed(collapsed);
      known = collapsed;
    };
    follow();
    // Before the list draws new lines: to ask for heights after that would have the page laid out once more.
    scroller.addEventListener('scroll', follow, { passive: true, capture: true });
    return () => scroller.removeEventListener('scroll', follow, { capture: true });
  }, [scroller]);
  return collapsed;
}
