/** Short messages over the page, one at a time. */

import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import type { ReactNode } from 'react';
import { lazyView, Optional } from './lazy_view';

const SnackBarView = lazyView(() => import('./snack_bar_view').then(it => it.SnackBarView));

export interface SnackBarMessage {
  readonly text: ReactNode;
  readonly action?: { readonly label: string; run(): void } | undefined;
  /** In milliseconds. */
  readonly duration?: number;
}

const current = atom<(SnackBarMessage & { id: number }) | undefined>();
let lastId = 0;

/** Shows a message in place of the former one. The returned function takes this very message away. */
export function showSnackBar(message: SnackBarMessage): () => void {
  const id = ++lastId;
  current.set({ ...message, id });
  return () => {
    if (current.get()?.id === id) removeSnackBar();
  };
}

/** Takes the message away at once. */
export function removeSnackBar(): void {
  current.set(undefined);
}

/** Draws the message; over the home page its tabs stay free. */
export function SnackBars({ aboveTabs }: { aboveTabs: boolean }) {
  const message = useStore(current);
  if (!message) return null;
  return (
    <Optional attempt={message}>
      <SnackBarView key={message.id} {...{ message, aboveTabs }} onClose={removeSnackBar} />
    </Optional>
  );
}
