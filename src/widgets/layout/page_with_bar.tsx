import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './page_with_bar.module.css';
import { RoundedBottomBar } from './rounded_bottom_bar';
import { useLandscape } from './use_landscape';

interface PageWithBarProps {
  header: ReactNode;
  /** Without any there is no bar. */
  buttons: readonly ReactNode[];
  children: ReactNode;
}

/** A page with a bar of buttons at the bottom or, in landscape, at the side. */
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
