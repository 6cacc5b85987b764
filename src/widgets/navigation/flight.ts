/**
 * Animation for a picture that is on two pages: while one page opens or closes, the picture flies from its position on
 * the first page to its position on the second.
 */

import { type RefObject, useLayoutEffect } from 'react';
import { prefersReducedMotion } from '../animation/motion';
import type { Shown } from './swipe_motion';

const tags = new Map<SVGSVGElement, unknown>();

/** Moves a picture smoothly between two pages that show it with the same tag. Tags must be unique within a page. */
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

/** Element that is animated together with a page. `frame` returns the element's style for each page position. */
type Passenger = readonly [element: Element, frame: (shown: Shown) => Keyframe];

/**
 * Animation of a picture that two pages show. The picture moves from its position on one page to its position on the
 * other page. The original pictures on both pages are hidden meanwhile, and copies move in their place.
 */
export class Flight {
  readonly passengers: readonly Passenger[];
  private readonly stage = document.createElement('div');

  /** Starts to move a picture from one page to the other. Returns undefined if the pages have no picture in common. */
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
    // `isolation` limits the blend mode `plus-lighter` to the children of this element.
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

/** Returns the area that a picture fills on the screen, without the empty space inside its element. */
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

/** Returns the heights of the areas at the top and bottom of the screen where headings or bars cover a picture. */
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
    // Keeps the diagram opaque while the old picture of the diagram fades into the new picture.
    mixBlendMode: 'plus-lighter',
  });
  copy.querySelector('path')?.before(backgroundOf(picture));
  return copy;
}

/** Returns an opaque background for a copy of a diagram, so that the page isn't visible between the lines. */
function backgroundOf(picture: SVGSVGElement): SVGElement {
  const ground = document.createElementNS('http://www.w3.org/2000/svg', 'rect');
  // The first path of a diagram is its outline.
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
