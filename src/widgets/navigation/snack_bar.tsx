/** Short messages over the page, one at a time. */

import Button from '@mui/material/Button';
import Snackbar from '@mui/material/Snackbar';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { atom } from 'nanostores';
import type { ReactNode } from 'react';
import styles from './snack_bar.module.css';

export interface SnackBarMessage {
  readonly text: ReactNode;
  readonly action?: { readonly label: string; run(): void } | undefined;
  /** In milliseconds. */
  readonly duration?: number;
}

const current = atom<(SnackBarMessage & { id: number }) | undefined>();
let lastId = 0;

/** Shows a message in place of the former one. */
export function showSnackBar(message: SnackBarMessage): void {
  current.set({ ...message, id: ++lastId });
}

/** Takes the message away at once. */
export function removeSnackBar(): void {
  current.set(undefined);
}

/** Draws the message; over the home page its tabs stay free. */
export function SnackBars({ aboveTabs }: { aboveTabs: boolean }) {
  const message = useStore(current);
  if (!message) return null;
  const { id, text, action, duration = 4000 } = message;
  return (
    <Snackbar
      key={id}
      className={clsx(styles.message, aboveTabs && styles.aboveTabs)}
      open
      message={text}
      autoHideDuration={duration}
      onClose={(_event, reason) => reason !== 'clickaway' && removeSnackBar()}
      action={
        action && (
          <Button
            color="inherit"
            onClick={() => {
              removeSnackBar();
              action.run();
            }}
          >
            {action.label}
          </Button>
        )
      }
    />
  );
}
