/** Temporary elements above all pages, such as notices. The Back button doesn't close them. */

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
 * Shows an element above all pages. `build` creates the element, and receives a function that removes it. `onRemoved`
 * is called once, even if the element is removed several times.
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
