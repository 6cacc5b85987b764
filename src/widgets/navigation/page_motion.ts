import { prefersReducedMotion } from '../animation/motion';
import { Flight } from './flight';
import { endOfSwipe, fastThenSlow, PAGE_ANIMATION_MS, PARALLAX, type Shown } from './swipe_motion';

/** Width of a page's shadow in pixels. When a page closes, its shadow has to leave the screen too. */
const SHADOW = 16;

/** Animates the opening and closing of a page, and shifts the page below a little. */
export class PageMotion {
  private shown: Shown = 0;
  private animations: Animation[] = [];
  private flight: Flight | undefined;

  constructor(
    private readonly page: HTMLElement,
    private readonly rises: boolean,
  ) {}

  enter(instantly: boolean): Promise<boolean> {
    if (!instantly) this.moveSharedPicture();
    return this.animate(1, instantly ? 0 : PAGE_ANIMATION_MS);
  }

  leave(): Promise<boolean> {
    // After a swipe, the page's pictures move away with the page and need no animation of their own.
    if (this.remainingTime === undefined) this.moveSharedPicture();
    return this.animate(0, this.remainingTime ?? PAGE_ANIMATION_MS);
  }

  /** Stops all animations. Call this when the page is removed. */
  dispose(): void {
    this.stop();
    this.land();
  }

  /** Moves a picture that both pages contain from its place on the old page to its place on the new page. */
  private moveSharedPicture(): void {
    const { below } = this;
    if (below) this.flight ??= Flight.between(below, this.page);
  }

  private land(): void {
    this.flight?.land();
    this.flight = undefined;
  }

  /** Remaining duration of the closing animation after a swipe. Undefined if the page wasn't swiped away. */
  private remainingTime: number | undefined;

  drag(distance: number): void {
    this.stop();
    const part = (distance * towardsEnd()) / (this.page.offsetWidth + SHADOW);
    this.shown = Math.min(1, Math.max(0, this.shown - part));
    Object.assign(this.page.style, this.frame(this.shown));
    const below = this.below;
    if (below) Object.assign(below.style, this.frameBelow(this.shown));
  }

  /** Finishes a swipe: either calls `close`, or moves the page back to its place. */
  async release(velocity: number, close: () => void): Promise<boolean> {
    const { closes, duration } = endOfSwipe((velocity * towardsEnd()) / this.page.offsetWidth, this.shown);
    if (!closes) return this.animate(1, duration);
    this.remainingTime = duration;
    close();
    return false;
  }

  /** Moves the page with an animation. Resolves to true, or to false if another animation replaces this animation. */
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

  /** Next page below this page, ignoring dialogs between the two pages. */
  private get below(): HTMLElement | undefined {
    if (this.rises) return undefined;
    let element = this.page.previousElementSibling;
    while (element && !(element as HTMLElement).dataset.page) element = element.previousElementSibling;
    return (element as HTMLElement | null) ?? undefined;
  }
}

/** Returns the side from which pages open: 1 for the right, or -1 for the left in right-to-left languages. */
const towardsEnd = () => (document.documentElement.dir === 'rtl' ? -1 : 1);
