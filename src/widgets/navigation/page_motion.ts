import { prefersReducedMotion } from '../animation/motion';
import { Flight } from './flight';
import { endOfSwipe, fastThenSlow, PAGE_TIME, PARALLAX, type Shown } from './swipe_motion';

/** How far a page's shadow reaches: it leaves with the page. */
const SHADOW = 16;

/** Moves a page in and out, and the page underneath a part of the way along. Only transforms change. */
export class PageMotion {
  private shown: Shown = 0;
  private animations: Animation[] = [];
  private flight: Flight | undefined;

  constructor(
    private readonly page: HTMLElement,
    private readonly rises: boolean,
  ) {}

  enter(instantly: boolean): Promise<boolean> {
    if (!instantly) this.takeOff();
    return this.animate(1, instantly ? 0 : PAGE_TIME);
  }

  leave(): Promise<boolean> {
    // A page that is swiped away takes its pictures along.
    if (this.swipeEnd === undefined) this.takeOff();
    return this.animate(0, this.swipeEnd ?? PAGE_TIME);
  }

  /** To be called when the page is gone, however it went. */
  dispose(): void {
    this.stop();
    this.land();
  }

  /** Whoever turns back on the way takes what is flying back too. */
  private takeOff(): void {
    const { below } = this;
    if (below) this.flight ??= Flight.between(below, this.page);
  }

  private land(): void {
    this.flight?.land();
    this.flight = undefined;
  }

  /** The time that is left for the leaving after a swipe. */
  private swipeEnd: number | undefined;

  drag(distance: number): void {
    this.stop();
    const part = (distance * towardsEnd()) / (this.page.offsetWidth + SHADOW);
    this.shown = Math.min(1, Math.max(0, this.shown - part));
    Object.assign(this.page.style, this.frame(this.shown));
    const below = this.below;
    if (below) Object.assign(below.style, this.frameBelow(this.shown));
  }

  /** Lets the page go after a swipe. `close` is called when it leaves; otherwise it returns to its place. */
  async release(velocity: number, close: () => void): Promise<boolean> {
    const { closes, duration } = endOfSwipe((velocity * towardsEnd()) / this.page.offsetWidth, this.shown);
    if (!closes) return this.animate(1, duration);
    this.swipeEnd = duration;
    close();
    return false;
  }

  /** True when the page arrived, false when something else took over on the way. */
  private async animate(to: Shown, duration: number): Promise<boolean> {
    this.stop();
    const from = this.shown;
    const { below } = this;
    const options = { duration: prefersReducedMotion() ? 0 : duration, fill: 'forwards' } as const;
    const move = (element: Element, frame: (shown: Shown) => Keyframe) =>
      element.animate(fastThenSlow(from, to, frame), options);
    const animations = [move(this.page, shown => this.frame(shown))];
    if (below) animations.push(move(below, shown => this.frameBelow(shown)));
    for (const passenger of this.flight?.passengers ?? []) animations.push(move(...passenger));
    this.animations = animations;
    try {
      await Promise.all(animations.map(animation => animation.finished));
    } catch {
      return false;
    }
    this.shown = to;
    this.land();
    if (to === 1) this.page.style.transform = '';
    if (below) below.style.transform = '';
    for (const animation of animations) if (to === 1 || animation !== animations[0]) animation.cancel();
    return true;
  }

  private stop(): void {
    const [running] = this.animations;
    if (running?.playState === 'running') {
      const { offsetWidth, offsetHeight } = this.page;
      const { m41, m42 } = new DOMMatrix(getComputedStyle(this.page).transform);
      this.shown = 1 - (this.rises ? m42 / (offsetHeight + SHADOW) : Math.abs(m41) / (offsetWidth + SHADOW));
    }
    for (const animation of this.animations) animation.cancel();
    this.animations = [];
  }

  private frame(shown: Shown): { transform: string } {
    const away = `calc(${(1 - shown) * (this.rises ? 1 : towardsEnd())} * (100% + ${SHADOW}px))`;
    return { transform: this.rises ? `translate3d(0, ${away}, 0)` : `translate3d(${away}, 0, 0)` };
  }

  private frameBelow(shown: Shown): { transform: string } {
    return { transform: `translate3d(${-shown * PARALLAX * 100 * towardsEnd()}%, 0, 0)` };
  }

  /** The nearest page underneath; dialogs between the two stay where they are. */
  private get below(): HTMLElement | undefined {
    if (this.rises) return undefined;
    let element = this.page.previousElementSibling;
    while (element && !(element as HTMLElement).dataset.page) element = element.previousElementSibling;
    return (element as HTMLElement | null) ?? undefined;
  }
}

/** Pages come from the end of the line: the right, and the left in Arabic. */
const towardsEnd = () => (document.documentElement.dir === 'rtl' ? -1 : 1);
