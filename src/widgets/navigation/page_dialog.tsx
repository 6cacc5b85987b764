import Dialog, { type DialogProps } from '@mui/material/Dialog';
import { useStore } from '@nanostores/react';
import { type SyntheticEvent, use, useEffect, useRef } from 'react';
import { PageIdContext, PageLayerContext, pageStack } from './page_handle';

/** Taps within this time after a dialog opens belong to a double tap on the button that opened it. */
const DOUBLE_TAP_MS = 300;

/** Returns event handlers that ignore taps which started before the learner could see the dialog. */
function useIgnoredEarlyTaps() {
  const openedAt = useRef(Number.POSITIVE_INFINITY);
  const isEarly = useRef(true);
  useEffect(() => {
    openedAt.current = performance.now();
  }, []);
  const swallow = (event: SyntheticEvent<unknown, UIEvent>) => {
    // Clicks from the keyboard and from screen readers have a `detail` of 0 and are never ignored.
    if (isEarly.current && event.nativeEvent.detail > 0) event.stopPropagation();
  };
  return {
    onPointerDownCapture() {
      isEarly.current = performance.now() - openedAt.current < DOUBLE_TAP_MS;
    },
    onClickCapture: swallow,
  };
}

/**
 * Returns the props that connect a modal component of Material UI (Dialog, Menu, Drawer) to `openDialog`. `dismissed`
 * returns the dialog's result if the learner taps outside, presses Escape or goes back.
 */
export function useModalProps(dismissed?: () => unknown) {
  const id = use(PageIdContext) ?? 0;
  const container = use(PageLayerContext);
  const ignoredEarlyTaps = useIgnoredEarlyTaps();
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
    ...ignoredEarlyTaps,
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
