import clsx from 'clsx';
import { memo, type ReactNode, Suspense, useLayoutEffect, useRef, useState } from 'react';
import { dragBeforeScrolling, handleDrags } from '../gestures/drag';
import { ErrorBoundary } from './error_boundary';
import { focusPage, returnFocus } from './page_focus';
import { PageIdContext, PageLayerContext, pageStack } from './page_handle';
import styles from './page_layer.module.css';
import { PageMotion } from './page_motion';
import type { StackEntry } from './page_stack';
import { titleIdOf } from './page_title';
import { PageWaiting } from './page_waiting';

/** Width of the area at the screen's edge where a swipe can start to close a page, in pixels. */
const EDGE = 20;

export interface Cover {
  /** True if another page covers this page completely, so that this page isn't drawn. */
  hidden: boolean;
  /** True if another page is open above this page, or is opening. This page then ignores touches. */
  blocked: boolean;
}

/** Draws the home page, which other pages cover when they open. */
export const HomeLayer = memo(({ hidden, blocked, children }: Cover & { children: ReactNode }) => (
  <main className={clsx(styles.page, hidden && styles.hidden)} aria-hidden={hidden} data-page="home">
    <ErrorBoundary>{children}</ErrorBoundary>
    {blocked && <div className={styles.shield} />}
  </main>
));

export const PageLayer = memo(({ entry, hidden, blocked }: Cover & { entry: StackEntry }) => {
  const { id, kind, status, instantly } = entry;
  const page = useRef<HTMLElement>(null);
  const motion = useRef<PageMotion>(undefined);

  useLayoutEffect(() => {
    const element = page.current;
    if (!element) return;
    const moves = new PageMotion(element, kind === 'popup');
    motion.current = moves;
    pageStack.keepUntilRemoved(id);
    focusPage(element);
    moves.enter(instantly).then(arrived => arrived && pageStack.setSettled(id, true));

    if (kind !== 'popup') {
      dragBeforeScrolling(element);
      handleDrags(element, {
        axis: 'x',
        start({ x }) {
          const edge = document.documentElement.dir === 'rtl' ? element.offsetWidth - x : x;
          const starts = (kind === 'swipe' || edge <= EDGE) && pageStack.canSwipe(id);
          if (starts) pageStack.setSettled(id, false);
          return starts;
        },
        move: distance => moves.drag(distance),
        end: velocity =>
          void moves
            .release(velocity, () => pageStack.close(id))
            .then(returned => returned && pageStack.setSettled(id, true)),
      });
    }
    return () => {
      moves.dispose();
      returnFocus(element);
    };
  }, [id, kind, instantly]);

  useLayoutEffect(() => {
    if (status !== 'leaving' || !page.current) return;
    returnFocus(page.current);
    motion.current?.leave().then(() => pageStack.remove(id));
  }, [id, status]);

  return (
    <main
      ref={page}
      className={clsx(styles.page, styles.over, hidden && styles.hidden)}
      aria-hidden={hidden}
      aria-labelledby={titleIdOf(id)}
      data-page={kind}
      tabIndex={-1}
    >
      <PageIdContext value={id}>
        <ErrorBoundary>
          <Suspense fallback={<PageWaiting />}>{entry.element}</Suspense>
        </ErrorBoundary>
      </PageIdContext>
      {(blocked || status !== 'open') && <div className={styles.shield} />}
    </main>
  );
});

export const DialogLayer = memo(({ entry, hidden }: { entry: StackEntry; hidden: boolean }) => {
  // Element that contains the dialog. Null until the first render is finished.
  const [layer, setLayer] = useState<HTMLElement | null>(null);
  const leaving = entry.status === 'open' ? '' : styles.leaving;
  return (
    <div ref={setLayer} className={clsx(styles.dialog, hidden && styles.hidden, leaving)}>
      {layer && (
        <PageIdContext value={entry.id}>
          <PageLayerContext value={layer}>
            <ErrorBoundary>
              <Suspense>{entry.element}</Suspense>
            </ErrorBoundary>
          </PageLayerContext>
        </PageIdContext>
      )}
    </div>
  );
});
