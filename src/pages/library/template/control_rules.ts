/** Which controls the bar of a library page shows, and where. */

import { type LibraryControl, type LibraryTourStop, libraryTour } from './library_control';

/** Whether all controls find room in one line along the bar. */
export const isWideBar = (extent: number, controls: number) => extent > controls * 56 + 100;

/** What the tour explains on a page with these controls, in its order. */
export function tourStops(
  menus: readonly LibraryControl[],
  cosmetics: readonly LibraryControl[],
): LibraryTourStop[] {
  const stops = new Set([...menus, ...cosmetics].map(({ stop }) => stop));
  stops.add('powerUser').add('favorite');
  if (cosmetics.some(({ basic }) => basic)) stops.add('toggles');
  return libraryTour.filter(stop => stops.has(stop));
}
