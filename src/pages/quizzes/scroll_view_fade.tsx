import clsx from 'clsx';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { watchScrolling } from '../../widgets/layout/watch_scrolling';
import styles from './scroll_view_fade.module.css';

/** Scrolling view that fades out at its top and bottom edges while there is more content beyond them. */
export function ScrollViewFade({ children }: { children: ReactNode }) {
  const view = useRef<HTMLDivElement>(null);
  const [fade, setFade] = useState({ top: false, bottom: false });

  useEffect(() => {
    const element = view.current;
    if (!element) return;
    return watchScrolling(element, () => {
      const top = element.scrollTop > 0;
      // One pixel of tolerance, because `scrollTop` has fractions but the heights are rounded.
      const bottom = element.scrollTop + element.clientHeight < element.scrollHeight - 1;
      setFade(fade => (fade.top === top && fade.bottom === bottom ? fade : { top, bottom }));
    });
  }, []);

  return (
    <div className={styles.box}>
      <div ref={view} className={styles.view}>
        <div>{children}</div>
      </div>
      {fade.top && <div className={styles.fade} />}
      {fade.bottom && <div className={clsx(styles.fade, styles.bottom)} />}
    </div>
  );
}
