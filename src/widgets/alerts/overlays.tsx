/** What lies over all pages for a moment and isn't part of the way back. */

import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import { Fragment, type ReactNode } from 'react';

interface Overlay {
  readonly id: number;
  readonly element: ReactNode;
}

const shown = atom<readonly Overlay[]>([]);
let lastId = 0;

/**
 * Shows an overlay until `remove` is called, which the overlay is given. `onRemoved` runs once, however often
 * it is removed.
 */
export function showOverlay(build: (remove: () => void) => ReactNode, onRemoved?: () => void): void {
  const id = ++lastId;
  const remove = () => {
    if (!shown.get().some(overlay => overlay.id === id)) return;
    shown.set(shown.get().filter(overlay => overlay.id !== id));
    onRemoved?.();
  };
  shown.set([...shown.get(), { id, element: build(remove) }]);
}

export const Overlays = () =>
  useStore(shown).map(({ id, element }) => <Fragment key={id}>{element}</Fragment>);
