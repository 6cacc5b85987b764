import type { ReactElement } from 'react';
import type { LibraryTourStop } from '../tour/library_tour';

/** A menu or a toggle in the bar of a library page. */
export interface LibraryControl {
  /** Id of the menu or toggle. Each menu and toggle of a library page has a different id. */
  readonly id: string;
  readonly control: ReactElement;
  /** Whether the control is also shown outside power-user mode. */
  readonly basic: boolean;
  /** Step of the guided tour that explains the control. */
  readonly stop?: LibraryTourStop;
}

/** Whether a bar of this length, in pixels, has space for all controls in one line. */
export const isWideBar = (extent: number, controls: number) => extent > controls * 56 + 100;
