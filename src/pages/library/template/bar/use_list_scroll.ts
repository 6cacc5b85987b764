import { useEffect, useState } from 'react';

/** Movement in pixels up to which a touch counts as a tap, not as scrolling. */
const TAP_TOLERANCE = 8;

/** Hides the bar when the learner scrolls down, and shows it when they scroll up. Ignores scrolling by code. */
export function useBarVisible(
  scroller: HTMLElement | null,
): [visible: boolean, setVisible: (on: boolean) => void] {
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    if (!scroller) return;
    /** Whether the learner's last wheel or touch movement scrolls up. Undefined once the list has scrolled. */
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

/** Whether the learner has scrolled past the header, the first element of the scroller. */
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
    // Runs in the capture phase, before the list draws new lines: reading a height later would cause another layout.
    scroller.addEventListener('scroll', follow, { passive: true, capture: true });
    return () => scroller.removeEventListener('scroll', follow, { capture: true });
  }, [scroller]);
  return collapsed;
}
