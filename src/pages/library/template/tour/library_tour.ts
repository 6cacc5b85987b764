/** Steps of the guided tour of a library page, in their order. */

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

/** Maps each control of a library page to the step of the guided tour that explains the control. */
export type TourSteps = Readonly<Record<LibraryTourStop, StepKey>>;

export function makeTourSteps(): TourSteps {
  return Object.fromEntries(stops.map(stop => [stop, new StepKey(stop)])) as unknown as TourSteps;
}

interface TourControl {
  readonly stop?: LibraryTourStop;
  readonly basic: boolean;
}

/** Returns the steps of the guided tour for a library page with these menus and toggles. */
export function tourStops(
  menus: readonly TourControl[],
  cosmetics: readonly TourControl[],
): LibraryTourStop[] {
  const found = new Set([...menus, ...cosmetics].map(({ stop }) => stop));
  found.add('powerUser').add('favorite');
  if (cosmetics.some(({ basic }) => basic)) found.add('toggles');
  return stops.filter(stop => found.has(stop));
}
