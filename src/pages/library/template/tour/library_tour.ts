/** What the tour of a library page explains, and when. */

import { StepKey } from '../../../../widgets/alerts/tour/tour';

const stops = [
  'root',
  'presets',
  'toggles',
  'random',
  'powerUser',
  'palette',
  'filters',
  'sort',
  'progressionChords',
  'favorite',
] as const;

export type LibraryTourStop = (typeof stops)[number];

/** The key of each stop, by which the tour finds it on its page. */
export type TourSteps = Readonly<Record<LibraryTourStop, StepKey>>;

export function makeTourSteps(): TourSteps {
  return Object.fromEntries(stops.map(stop => [stop, new StepKey(stop)])) as unknown as TourSteps;
}

interface Explained {
  readonly stop?: LibraryTourStop;
  readonly basic: boolean;
}

/** The stops on a page with these menus and toggles, in the order of the tour. */
export function tourStops(menus: readonly Explained[], cosmetics: readonly Explained[]): LibraryTourStop[] {
  const found = new Set([...menus, ...cosmetics].map(({ stop }) => stop));
  found.add('powerUser').add('favorite');
  if (cosmetics.some(({ basic }) => basic)) found.add('toggles');
  return stops.filter(stop => found.has(stop));
}
