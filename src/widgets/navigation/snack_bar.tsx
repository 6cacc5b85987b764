/** Short messages above the page. Only one is visible at a time. */

import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import type { ReactNode } from 'react';
import { lazyView, Optional } from './lazy_view';

const SnackBarView = lazyView(() => import('./snack_bar_view').then(it => it.SnackBarView));

export interface SnackBarMessage {
  readonly text: ReactNode;
  readonly action?: { readonly label: string; run(): void } | undefined;
  /** Time in milliseconds after which the message disappears. */
  readonly duration?: number;
}

const current = atom<(SnackBarMessage & { id: number }) | undefined>();
let lastId = 0;

/** Shows a short message, which replaces the previous message. Returns a function that removes the new message. */
export function showSnackBar(message: SnackBarMessage): () => void {
  const id = ++lastId;
  current.set({ ...message, id });
  return () => {
    if (current.get()?.id === id) removeSnackBar();
  };
}

/** Removes the short message that is currently visible. */
export function removeSnackBar(): void {
  current.set(undefined);
}

/** Draws the current short message. With `aboveTabs`, the message doesn't cover the tabs of the home page. */
export function SnackBars({ aboveTabs }: { aboveTabs: boolean }) {
  const message = useStore(current);
  if (!message) return null;
  return (
    <Optional attempt={message}>
      <SnackBarView key={message.id} {...{ message, aboveTabs }} onClose={removeSnackBar} />
    </Optional>
  );
}
