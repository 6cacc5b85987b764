/**
 * Lets a picture that a page shares with the page underneath fly from its place on the one to its place on the
 * other while the page comes in or leaves.
 */

import { type RefObject, useLayoutEffect } from 'react';
import { prefersReducedMotion } from '../animation/motion';
import type { Shown } from './swipe_motion';

const tags = new Map<SVGSVGElement, unknown>();

/** Pictures of two pages with the same tag are one. Within a page a tag stands for a single picture. */
export function useFlight(picture: RefObject<SVGSVGElement | null>, tag: unknown): void {
  useLayoutEffect(() => {
    const element = picture.current;
    if (tag === undefined || !element) return;
    tags.set(element, tag);
    return () => void tags.delete(element);
  }, [picture, tag]);
}

interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** An element that moves along with a page, and how it looks for every place that the page has on its way. */
type Passenger = readonly [element: Element, frame: (shown: Shown) => Keyframe];

/** Copies of both pictures take one way together, the one turning into the other; the originals stay unseen. */
export class Flight {
  readonly passengers: readonly Passenger[];
  private readonly stage = document.createElement('div');

  /** Both pages have to stand in their places. None when they share nothing that is in view. */
  static between(below: HTMLElement, page: HTMLElement): Flight | undefined {
    if (prefersReducedMotion()) return undefined;
    const all = [...tags];
    for (const [arriving, tag] of all.filter(([picture]) => page.contains(picture))) {
      const home = all.find(([picture, other]) => other === tag && below.contains(picture))?.[0];
      if (home && isInView(home) && isInView(arriving)) return new Flight(home, arriving, below);
    }
    return undefined;
  }

  private constructor(
    private readonly home: SVGSVGElement,
    private readonly arriving: SVGSVGElement,
    below: HTMLElement,
  ) {
    const from = drawnBox(home);
    const to = drawnBox(arriving);
    const homeCopy = copyAt(home, from);
    const arrivingCopy = copyAt(arriving, to);
    const { top, bottom } = coverOf(home, below);
    this.passengers = [
      [homeCopy, shown => ({ opacity: 1 - shown, ...moved(from, between(from, to, shown)) })],
      [arrivingCopy, shown => ({ opacity: shown, ...moved(to, between(from, to, shown)) })],
      [this.stage, shown => ({ clipPath: `inset(${top * (1 - shown)}px 0 ${bottom * (1 - shown)}px)` })],
    ];
    // Added up, two half transparent copies of the same line are the line.
    this.stage.style.cssText = 'position: fixed; inset: 0; isolation: isolate; pointer-events: none';
    this.stage.ariaHidden = 'true';
    this.stage.append(homeCopy, arrivingCopy);
    document.body.append(this.stage);
    home.style.visibility = arriving.style.visibility = 'hidden';
  }

  land(): void {
    this.stage.remove();
    this.home.style.visibility = this.arriving.style.visibility = '';
  }
}

function isInView(picture: Element): boolean {
  const { left, right, top, bottom, width } = picture.getBoundingClientRect();
  return width > 0 && bottom > 0 && top < innerHeight && right > 0 && left < innerWidth;
}

/** Where a picture really is: its element may be wider or higher. */
function drawnBox(picture: SVGSVGElement): Box {
  const box = picture.getBoundingClientRect();
  const { width, height } = picture.viewBox.baseVal;
  const scale = Math.min(box.width / width, box.height / height);
  return {
    left: box.left + (box.width - width * scale) / 2,
    top: box.top + (box.height - height * scale) / 2,
    width: width * scale,
    height: height * scale,
  };
}

/** How far headings and bars that lie over a part of a picture reach into the screen, from above and from below. */
function coverOf(picture: Element, page: Element): { top: number; bottom: number } {
  const { left, width, top, bottom } = picture.getBoundingClientRect();
  const coversAt = (y: number) => {
    const stack = document.elementsFromPoint(left + width / 2, y).filter(element => page.contains(element));
    const end = stack.findIndex(element => element.contains(picture) || picture.contains(element));
    const covers = stack.slice(0, end).map(element => element.getBoundingClientRect());
    return covers.filter(cover => cover.top > top || cover.bottom < bottom);
  };
  return {
    top: Math.max(0, ...coversAt(Math.max(top, 0) + 1).map(cover => cover.bottom)),
    bottom: Math.max(0, ...coversAt(Math.min(bottom, innerHeight) - 1).map(cover => innerHeight - cover.top)),
  };
}

function copyAt(picture: SVGSVGElement, { left, top, width, height }: Box): SVGSVGElement {
  const copy = picture.cloneNode(true) as SVGSVGElement;
  copy.removeAttribute('tabindex');
  Object.assign(copy.style, {
    position: 'absolute',
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    maxHeight: 'none',
    transformOrigin: '0 0',
    mixBlendMode: 'plus-lighter',
  });
  copy.querySelector('path')?.before(groundOf(picture));
  return copy;
}

/** Between the lines of a neck would show what it flies over. Its outline is the first shape drawn. */
function groundOf(picture: SVGSVGElement): SVGElement {
  const ground = document.createElementNS('http://www.w3.org/2000/svg', 'rect');
  const outline = picture.querySelector('path')?.getBBox();
  for (const side of ['x', 'y', 'width', 'height'] as const) ground.setAttribute(side, `${outline?.[side]}`);
  let behind: Element | null = picture;
  while (behind && getComputedStyle(behind).backgroundColor === 'rgba(0, 0, 0, 0)')
    behind = behind.parentElement;
  if (behind) ground.style.fill = getComputedStyle(behind).backgroundColor;
  return ground;
}

function between(from: Box, to: Box, part: number): Box {
  const at = (side: keyof Box) => from[side] + (to[side] - from[side]) * part;
  return { left: at('left'), top: at('top'), width: at('width'), height: at('height') };
}

const moved = (from: Box, to: Box) => ({
  transform: `translate(${to.left - from.left}px, ${to.top - from.top}px) scale(${to.width / from.width}, ${to.height / from.height})`,
});
