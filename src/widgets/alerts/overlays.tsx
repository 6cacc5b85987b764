/** Temporary elements above all pages, such as notices. The Back button doesn't close them. */

import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import { Fragment, type ReactNode } from 'react';

interface Overlay {
  readonly id: number;
  readonly element: ReactNode;
}

export const shownOverlays = atom<readonly Overlay[]>([]);
let lastId = 0;

/**
 * Shows an element above all pages. `build` creates the element, and receives a function that removes it. `onRemoved`
 * is called once, even if the element is removed several times.
 */
export function showOverlay(build: (remove: () => void) => ReactNode, onRemoved?: () => void): void {
  const id = ++lastId;
  const remove = () => {
    if (!shownOverlays.get().some(overlay => overlay.id === id)) return;
    shownOverlays.set(shownOverlays.get().filter(overlay => overlay.id !== id));
    onRemoved?.();
  };
  shownOverlays.set([...shownOverlays.get(), { id, element: build(remove) }]);
}

export const Overlays = () =>
  useStore(shownOverlays).map(({ id, element }) => <Fragment key={id}>{element}</Fragment>);
