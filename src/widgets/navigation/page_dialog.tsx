import Dialog, { type DialogProps } from '@mui/material/Dialog';
import { useStore } from '@nanostores/react';
import { use, useEffect } from 'react';
import { PageIdContext, PageLayerContext, pageStack } from './page_handle';

/**
 * Returns the props that connect a modal component of Material UI (Dialog, Menu, Drawer) to `openDialog`. `dismissed`
 * returns the dialog's result if the learner taps outside, presses Escape or goes back.
 */
export function useModalProps(dismissed?: () => unknown) {
  const id = use(PageIdContext) ?? 0;
  const container = use(PageLayerContext);
  const open = useStore(pageStack.entries).some(entry => entry.id === id && entry.status === 'open');

  useEffect(() => {
    pageStack.keepUntilRemoved(id);
  }, [id]);
  useEffect(() => {
    pageStack.setGuard(id, dismissed && (() => pageStack.close(id, dismissed())));
  });

  return {
    open,
    container,
    onClose: () => pageStack.close(id, dismissed?.()),
    onTransitionExited: () => pageStack.remove(id),
  };
}

export interface PageDialogProps extends Omit<DialogProps, 'open' | 'container' | 'onClose'> {
  /** Returns the dialog's result if the learner taps outside, presses Escape or goes back. */
  dismissed?: () => unknown;
}

/** Dialog that `openDialog` can open. To close the dialog, use a `PopButton` or call `usePage().close(result)`. */
export function PageDialog({ dismissed, ...props }: PageDialogProps) {
  return <Dialog {...useModalProps(dismissed)} {...props} />;
}
