/** Lets what two pages show alike fly from its place on the one to its place on the other. */

import { type RefObject, use, useLayoutEffect } from 'react';
import { animate } from '../animation/motion';
import { PageIdContext, pageStack } from '../navigation/page_handle';
import { PAGE_TIME } from '../navigation/swipe_motion';

/** What is in the page under each tag, the topmost page last. */
const grounded = new Map<unknown, SVGSVGElement[]>();

export function useFlight(place: RefObject<SVGSVGElement | null>, tag: unknown): void {
  const page = use(PageIdContext);

  useLayoutEffect(() => {
    const element = place.current;
    if (tag === undefined || !element) return;
    const places = grounded.get(tag) ?? [];
    grounded.set(tag, places);
    const origin = places.at(-1);
    places.push(element);
    // The page has not begun to move yet: what is measured now is where it will come to rest.
    const isOpening = pageStack.entries.get().some(entry => entry.id === page && !entry.settled);
    if (origin && isOpening) fly(element, drawnBox(origin), drawnBox(element));

    const stopListening = pageStack.entries.listen((entries, former) => {
      const isLeaving = entries.some(entry => entry.id === page && entry.status === 'leaving');
      // A page that is swiped away takes its diagram along.
      const wasAtRest = former?.some(entry => entry.id === page && entry.settled);
      const home = places.at(places.indexOf(element) - 1);
      if (!isLeaving || !wasAtRest || !home || home === element) return;
      fly(home, drawnBox(element), drawnBox(home), element);
    });
    return () => {
      stopListening();
      places.splice(places.indexOf(element), 1);
      if (places.length === 0) grounded.delete(tag);
    };
  }, [place, tag, page]);
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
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

/** Flies a copy over everything while the original, and what it takes the place of, stay unseen. */
function fly(arriving: SVGSVGElement, from: Box, to: Box, leaving?: SVGSVGElement): void {
  if (from.width === 0 || to.width === 0) return;
  const copy = arriving.cloneNode(true) as SVGSVGElement;
  copy.setAttribute('aria-hidden', 'true');
  Object.assign(copy.style, {
    position: 'fixed',
    left: `${to.left}px`,
    top: `${to.top}px`,
    width: `${to.width}px`,
    height: `${to.height}px`,
    maxHeight: 'none',
    transformOrigin: '0 0',
    zIndex: '1',
    pointerEvents: 'none',
  });
  const shift = `translate(${from.left - to.left}px, ${from.top - to.top}px)`;
  const flight = animate(
    copy,
    [
      { transform: `${shift} scale(${from.width / to.width}, ${from.height / to.height})` },
      { transform: 'none' },
    ],
    { duration: PAGE_TIME, easing: 'cubic-bezier(0.4, 0, 0.2, 1)' },
  );
  if (!flight) return;
  const unseen = leaving ? [arriving, leaving] : [arriving];
  for (const picture of unseen) picture.style.visibility = 'hidden';
  document.body.append(copy);
  const land = () => {
    copy.remove();
    for (const picture of unseen) picture.style.visibility = '';
  };
  flight.finished.then(land, land);
}
