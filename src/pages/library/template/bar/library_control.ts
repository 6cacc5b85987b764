import type { ReactElement } from 'react';
import type { LibraryTourStop } from '../tour/library_tour';

/** A menu or a toggle in the bar of a library page. */
export interface LibraryControl {
  /** Distinct within the bar. */
  readonly id: string;
  readonly control: ReactElement;
  /** Shown to everyone; the others only in power-user mode. */
  readonly basic: boolean;
  /** What the tour explains here. */
  readonly stop?: LibraryTourStop;
}

/** Whether all controls find room in one line along the bar. */
export const isWideBar = (extent: number, controls: number) => extent > controls * 56 + 100;
