import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './page_with_bar.module.css';
import { RoundedBottomBar } from './rounded_bottom_bar';
import { useLandscape } from './use_landscape';

interface PageWithBarProps {
  header: ReactNode;
  /** Buttons in the page's button bar. If the list is empty, the page has no bar. */
  buttons: readonly ReactNode[];
  children: ReactNode;
}

/** Page with a bar of buttons: at the bottom in portrait, at the side in landscape. */
export function PageWithBar({ header, buttons, children }: PageWithBarProps) {
  const landscape = useLandscape();
  return (
    <div className={clsx(styles.page, landscape && styles.landscape)}>
      {header}
      {children}
      {buttons.length > 0 && (
        <div className={styles.bar}>
          <RoundedBottomBar landscape={landscape}>
            <div className={styles.buttons}>{buttons}</div>
          </RoundedBottomBar>
        </div>
      )}
    </div>
  );
}
