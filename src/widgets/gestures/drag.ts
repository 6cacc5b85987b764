/**
 * Recognises drags, whatever they are for and whether a finger, a mouse or a pen makes them. The innermost element
 * under the pointer that takes a drag gets it; all others are left alone, and so are taps and scrolling.
 */

import { type RefObject, useEffect } from 'react';

export interface DragStart {
  /** Where the pointer went down. */
  readonly x: number;
  readonly y: number;
  readonly target: Element;
  readonly isTouch: boolean;
  /** The first movement along the axis, positive to the right and downwards, like all that follow. */
  readonly distance: number;
}

export interface DragHandler {
  readonly axis: 'x' | 'y';
  /** False leaves the drag to what lies around the element. */
  start(drag: DragStart): unknown;
  move?(distance: number): void;
  /** The velocity is in pixels a second: 0 when the pointer rested, or when something else took over. */
  end?(velocity: number): void;
}

/** From here on a press is a drag; browsers start to scroll at about the same distance. */
const SLOP = 10;
/** The stretch of time that the velocity is taken from, and how long a pointer may rest before it counts as still. */
const VELOCITY_TIME = 100;
const REST_TIME = 50;

const handlers = new WeakMap<Element, DragHandler>();

/** Lets an element be dragged. What a finger drags sideways also needs `touch-action: pan-y`. */
export function handleDrags(element: Element, handler: DragHandler | undefined): void {
  if (handler) handlers.set(element, handler);
  else handlers.delete(element);
}

export function useDrag(element: RefObject<Element | null>, handler: DragHandler | undefined): void {
  useEffect(() => {
    if (element.current) handleDrags(element.current, handler);
  });
}

/** Lets a small element, such as a row or a card, be dragged sideways by fingers too. */
export function useSidewaysDrag(
  element: RefObject<HTMLElement | null>,
  handler: Omit<DragHandler, 'axis'> | undefined,
): void {
  useDrag(element, handler && { ...handler, axis: 'x' });
  useEffect(() => {
    if (element.current) dragBeforeScrolling(element.current);
  }, [element]);
}

interface Sample {
  readonly place: number;
  readonly time: number;
}

/** Pixels a second over the last movements before the pointer was lifted. */
export function velocityOf(samples: readonly Sample[], liftedAt: number): number {
  const last = samples.at(-1);
  if (!last || liftedAt - last.time > REST_TIME) return 0;
  const first = samples.find(sample => last.time - sample.time <= VELOCITY_TIME) ?? last;
  return last.time === first.time ? 0 : ((last.place - first.place) * 1000) / (last.time - first.time);
}

interface Press extends Omit<DragStart, 'distance'> {
  readonly pointer: number;
  readonly samples: Sample[];
  taker?: Taker;
}

/** What is dragged, which may be gone before the pointer is lifted. */
interface Taker {
  readonly element: Element;
  readonly handler: DragHandler;
}

let press: Press | undefined;

function move(x: number, y: number, time: number): void {
  if (!press) return;
  const { taker: current, samples } = press;
  if (current) {
    const { element, handler } = current;
    const place = handler.axis === 'x' ? x : y;
    if (element.isConnected) handler.move?.(place - (samples.at(-1)?.place ?? place));
    samples.push({ place, time });
    return;
  }
  const across = x - press.x;
  const along = y - press.y;
  if (Math.max(Math.abs(across), Math.abs(along)) < SLOP) return;
  const axis = Math.abs(across) > Math.abs(along) ? 'x' : 'y';
  const taker = takerOf({ ...press, distance: axis === 'x' ? across : along }, axis);
  if (!taker) press = undefined;
  else {
    press.taker = taker;
    samples.push({ place: axis === 'x' ? x : y, time });
  }
}

function takerOf(drag: DragStart, axis: DragHandler['axis']): Taker | undefined {
  for (let element: Element | null = drag.target; element; element = element.parentElement) {
    const handler = handlers.get(element);
    if (handler?.axis === axis && handler.start(drag) !== false) return { element, handler };
    if (axis === 'x' && !handler && dragsByItself(element)) return undefined;
  }
  return undefined;
}

/** Whether an element that isn't one of ours, such as a slider, follows sideways drags. */
function dragsByItself(element: Element): boolean {
  const { touchAction, overflowX } = getComputedStyle(element);
  if (/none|pan-y/.test(touchAction) && !touchAction.includes('pan-x')) return true;
  return /auto|scroll/.test(overflowX) && element.scrollWidth > element.clientWidth;
}

function end(time: number, isCancelled = false): void {
  const ended = press;
  press = undefined;
  if (!ended?.taker) return;
  swallowClick();
  const { element, handler } = ended.taker;
  if (element.isConnected) handler.end?.(isCancelled ? 0 : velocityOf(ended.samples, time));
}

/** Two presses that are closer to each other were meant for the same thing. */
const SAME_PLACE = 48;

/**
 * A mouse clicks at the end of a drag too; what was dragged must not be pressed as well. The click of a finger comes
 * a moment after it was lifted. With the press before it, only a click at the same place is swallowed.
 */
export function swallowClick(within = 0, before?: Pick<MouseEvent, 'clientX' | 'clientY'>): void {
  const swallow = (event: MouseEvent) => {
    const { clientX, clientY } = before ?? event;
    if (Math.hypot(event.clientX - clientX, event.clientY - clientY) < SAME_PLACE) event.stopPropagation();
  };
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), within);
}

/** Watches all pointers until the returned function is called. */
export function recogniseDrags(): () => void {
  const watching = new AbortController();
  const listen = (type: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel', react: typeof lift) =>
    window.addEventListener(type, react, { capture: true, passive: true, signal: watching.signal });
  const lift = ({ type, pointerId, timeStamp }: PointerEvent) => {
    if (pointerId === press?.pointer) end(timeStamp, type === 'pointercancel');
  };

  listen('pointerdown', event => {
    // A second finger ends the drag of the first.
    end(event.timeStamp, true);
    if (event.button === 0 && event.isPrimary)
      press = {
        pointer: event.pointerId,
        x: event.clientX,
        y: event.clientY,
        target: event.target as Element,
        isTouch: event.pointerType === 'touch',
        samples: [],
      };
  });
  listen('pointermove', event => {
    if (event.pointerId !== press?.pointer) return;
    // The mouse may have been let go outside the window.
    if (event.buttons === 0) end(event.timeStamp, true);
    else move(event.clientX, event.clientY, event.timeStamp);
  });
  listen('pointerup', lift);
  listen('pointercancel', lift);
  return () => watching.abort();
}

/**
 * Lets fingers drag an element sideways: the browser doesn't treat such a drag as scrolling. The browser then waits for
 * the app before it scrolls the element, so small elements should also have `touch-action: pan-y`. That style alone is
 * not enough: Chromium would still take a quick drag for a flick and ignore the next tap.
 */
export function dragBeforeScrolling(element: HTMLElement): void {
  const claim = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (touch) move(touch.clientX, touch.clientY, event.timeStamp);
    if (press?.taker) event.preventDefault();
  };
  element.addEventListener('touchmove', claim, { passive: false });
}

/**
 * Keeps fingers from scrolling over an element. With `touch-action: none` alone, Chromium takes a swipe for a flick and
 * ignores the next tap.
 */
export function preventScrolling(element: HTMLElement): void {
  element.addEventListener('touchmove', event => event.preventDefault(), { passive: false });
}
