/** Scrolling counts as finished after this time without a scroll event. */
const SCROLL_END_DELAY_MS = 150;

/** Sends the `scrollend` events that Safari lacks, when scrolling has stopped and no finger touches the screen. */
export function announceScrollEnds(): void {
  if ('onscrollend' in window) return;
  const scrolled = new Set<EventTarget>();
  let fingers = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const sendEvents = () => {
    if (fingers > 0) return;
    const views = [...scrolled];
    scrolled.clear();
    for (const view of views) view.dispatchEvent(new Event('scrollend'));
  };
  const wait = () => {
    clearTimeout(timer);
    if (scrolled.size > 0) timer = setTimeout(sendEvents, SCROLL_END_DELAY_MS);
  };
  const touched = ({ touches }: TouchEvent) => {
    fingers = touches.length;
    wait();
  };

  const options = { capture: true, passive: true };
  addEventListener(
    'scroll',
    ({ target }) => {
      if (target) scrolled.add(target);
      wait();
    },
    options,
  );
  for (const type of ['touchstart', 'touchend', 'touchcancel'] as const)
    addEventListener(type, touched, options);
}
