import CircularProgress from '@mui/material/CircularProgress';
import { useEffect, useRef, useState } from 'react';
import styles from './pull_to_refresh.module.css';

interface PullToRefreshProps {
  /** Scrolling element that the learner pulls down. */
  scroller: HTMLElement | null;
  onRefresh: () => Promise<unknown>;
}

/** Distance in pixels that the learner has to pull to refresh the page. */
const THRESHOLD = 120;

/** Progress icon that appears when the learner pulls a page down to refresh the page. */
export function PullToRefresh({ scroller, onRefresh }: PullToRefreshProps) {
  const sign = useRef<HTMLDivElement>(null);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    if (!scroller || refreshing) return;
    let start: number | undefined;
    let pulled = 0;
    const show = (distance: number) => {
      pulled = distance;
      sign.current?.style.setProperty('--pulled', `${Math.min(distance / THRESHOLD, 1.25)}`);
    };
    const listening = new AbortController();
    const passive = { passive: true, signal: listening.signal };
    scroller.addEventListener(
      'touchstart',
      ({ touches: [touch] }) => {
        start = scroller.scrollTop <= 0 ? touch?.clientY : undefined;
      },
      passive,
    );
    scroller.addEventListener(
      'touchmove',
      ({ touches: [touch] }) => {
        if (start === undefined || !touch) return;
        if (scroller.scrollTop > 0) start = undefined;
        show(start === undefined ? 0 : Math.max(touch.clientY - start, 0));
      },
      passive,
    );
    const end = ({ type }: Event) => {
      start = undefined;
      if (type === 'touchend' && pulled >= THRESHOLD) {
        setRefreshing(true);
        refresh.current().finally(() => setRefreshing(false));
      }
      show(0);
    };
    scroller.addEventListener('touchend', end, passive);
    scroller.addEventListener('touchcancel', end, passive);
    return () => listening.abort();
  }, [scroller, refreshing]);

  return (
    <div ref={sign} className={refreshing ? `${styles.sign} ${styles.busy}` : styles.sign} aria-hidden>
      <CircularProgress
        size={24}
        thickness={5}
        variant={refreshing ? 'indeterminate' : 'determinate'}
        value={75}
      />
    </div>
  );
}
