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

/** Shows a message and removes the previous one. Returns a function that removes this message. */
export function showSnackBar(message: SnackBarMessage): () => void {
  const id = ++lastId;
  current.set({ ...message, id });
  return () => {
    if (current.get()?.id === id) removeSnackBar();
  };
}

/** Removes the current message. */
export function removeSnackBar(): void {
  current.set(undefined);
}

/** Draws the current message. `aboveTabs` keeps the tabs of the home page free. */
export function SnackBars({ aboveTabs }: { aboveTabs: boolean }) {
  const message = useStore(current);
  if (!message) return null;
  return (
    <Optional attempt={message}>
      <SnackBarView key={message.id} {...{ message, aboveTabs }} onClose={removeSnackBar} />
    </Optional>
  );
}
