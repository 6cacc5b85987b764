import Dialog, { type DialogProps } from '@mui/material/Dialog';
import { useStore } from '@nanostores/react';
import { type SyntheticEvent, use, useEffect, useRef } from 'react';
import { PageIdContext, PageLayerContext, pageStack } from './page_handle';

/** A tap so soon after the opening is the second half of a double tap on what opened the dialog. */
const DOUBLE_TAP_MS = 300;

/** Keeps presses from a dialog that began before the learner can have seen it. */
function useLatePresses() {
  const standsSince = useRef(Number.POSITIVE_INFINITY);
  const isEarly = useRef(true);
  useEffect(() => {
    standsSince.current = performance.now();
  }, []);
  const swallow = (event: SyntheticEvent<unknown, UIEvent>) => {
    // Keys and screen readers click without a press.
    if (isEarly.current && event.nativeEvent.detail > 0) event.stopPropagation();
  };
  return {
    onPointerDownCapture() {
      isEarly.current = performance.now() - standsSince.current < DOUBLE_TAP_MS;
    },
    onClickCapture: swallow,
  };
}

/**
 * What a modal component of Material UI (Dialog, Menu, Drawer) needs to be a dialog of the page stack: spread it on
 * the component that `openDialog` was given. `dismissed` makes the result for a tap outside or the escape key and
 * for going back.
 */
export function useModalProps(dismissed?: () => unknown) {
  const id = use(PageIdContext) ?? 0;
  const container = use(PageLayerContext);
  const latePresses = useLatePresses();
  const open = useStore(pageStack.entries).some(entry => entry.id === id && entry.status === 'open');

  useEffect(() => {
    pageStack.setMover(id);
  }, [id]);
  useEffect(() => {
    pageStack.setGuard(id, dismissed && (() => pageStack.close(id, dismissed())));
  });

  return {
    open,
    container,
    ...latePresses,
    onClose: () => pageStack.close(id, dismissed?.()),
    onTransitionExited: () => pageStack.remove(id),
  };
}

export interface PageDialogProps extends Omit<DialogProps, 'open' | 'container' | 'onClose'> {
  /** The result when the dialog is dismissed: by a tap outside, the escape key or going back. */
  dismissed?: () => unknown;
}

/** A dialog for `openDialog`. Its buttons end it with `usePage().close(result)` or a `PopButton`. */
export function PageDialog({ dismissed, ...props }: PageDialogProps) {
  return <Dialog {...useModalProps(dismissed)} {...props} />;
}
