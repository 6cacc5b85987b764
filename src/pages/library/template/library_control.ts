/** The bar of a library page: which controls it holds, and which of them the tour explains. */

import type { ReactElement } from 'react';

/** The stops of the library's tour, in its order. */
export const libraryTour = [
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

export type LibraryTourStop = (typeof libraryTour)[number];

export interface LibraryControl {
  /** Distinct within the bar. */
  readonly id: string;
  readonly control: ReactElement;
  /** Shown to everyone; the others only in power-user mode. */
  readonly basic: boolean;
  /** What the tour explains here. */
  readonly stop?: LibraryTourStop;
}
