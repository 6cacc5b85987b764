import clsx from 'clsx';
import { memo, type ReactNode, Suspense, useLayoutEffect, useRef, useState } from 'react';
import { listenForSwipe } from './back_swipe';
import { PageErrorBoundary } from './page_error_boundary';
import { PageIdContext, PageLayerContext, pageStack } from './page_handle';
import styles from './page_layer.module.css';
import { PageMotion } from './page_motion';
import type { StackEntry } from './page_stack';

export interface Cover {
  /** Another page lies over all of it: it keeps its state but isn't drawn. */
  hidden: boolean;
  /** Another page is on its way over it. */
  blocked: boolean;
}

/** The page under all others. */
export const HomeLayer = memo(({ hidden, blocked, children }: Cover & { children: ReactNode }) => (
  <div className={clsx(styles.page, hidden && styles.hidden)} data-page="home">
    <PageErrorBoundary>{children}</PageErrorBoundary>
    {blocked && <div className={styles.shield} />}
  </div>
));

export const PageLayer = memo(({ entry, hidden, blocked }: Cover & { entry: StackEntry }) => {
  const { id, kind, status } = entry;
  const page = useRef<HTMLDivElement>(null);
  const motion = useRef<PageMotion>(undefined);

  useLayoutEffect(() => {
    const element = page.current;
    if (!element) return;
    const moves = new PageMotion(element, kind === 'popup');
    motion.current = moves;
    pageStack.setMover(id);
    const formerFocus = document.activeElement as HTMLElement | null;
    element.focus({ preventScroll: true });
    moves.enter().then(arrived => arrived && pageStack.setSettled(id, true));

    const stopListening =
      kind === 'popup'
        ? undefined
        : listenForSwipe(element, kind === 'page', {
            start() {
              const starts = pageStack.canSwipe(id);
              if (starts) pageStack.setSettled(id, false);
              return starts;
            },
            move: distance => moves.drag(distance),
            end: velocity =>
              moves
                .release(velocity, () => pageStack.close(id))
                .then(returned => returned && pageStack.setSettled(id, true)),
          });
    return () => {
      stopListening?.();
      moves.dispose();
      if (formerFocus?.isConnected) formerFocus.focus({ preventScroll: true });
    };
  }, [id, kind]);

  useLayoutEffect(() => {
    if (status === 'leaving') motion.current?.leave().then(() => pageStack.remove(id));
  }, [id, status]);

  return (
    <div
      ref={page}
      className={clsx(styles.page, styles.over, hidden && styles.hidden)}
      data-page={kind}
      tabIndex={-1}
    >
      <PageIdContext value={id}>
        <PageErrorBoundary>
          <Suspense>{entry.element}</Suspense>
        </PageErrorBoundary>
      </PageIdContext>
      {(blocked || status !== 'open') && <div className={styles.shield} />}
    </div>
  );
});

export const DialogLayer = memo(({ entry, hidden }: { entry: StackEntry; hidden: boolean }) => {
  // The dialog is drawn into the layer, so the layer has to be there first.
  const [layer, setLayer] = useState<HTMLElement | null>(null);
  const leaving = entry.status === 'open' ? '' : styles.leaving;
  return (
    <div ref={setLayer} className={clsx(styles.dialog, hidden && styles.hidden, leaving)}>
      {layer && (
        <PageIdContext value={entry.id}>
          <PageLayerContext value={layer}>
            <PageErrorBoundary>
              <Suspense>{entry.element}</Suspense>
            </PageErrorBoundary>
          </PageLayerContext>
        </PageIdContext>
      )}
    </div>
  );
});
