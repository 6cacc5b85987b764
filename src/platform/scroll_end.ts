/** How long nothing may scroll before it counts as resting. */
const REST_MS = 150;

/** Sends the `scrollend` events that Safari lacks: when what was scrolled rests, and no finger holds it. */
export function announceScrollEnds(): void {
  if ('onscrollend' in window) return;
  const scrolled = new Set<EventTarget>();
  let fingers = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const rest = () => {
    if (fingers > 0) return;
    const views = [...scrolled];
    scrolled.clear();
    for (const view of views) view.dispatchEvent(new Event('scrollend'));
  };
  const wait = () => {
    clearTimeout(timer);
    if (scrolled.size > 0) timer = setTimeout(rest, REST_MS);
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
