import type { ReactNode } from 'react';
import styles from './rounded_bottom_bar.module.css';

interface RoundedBottomBarProps {
  children: ReactNode;
  /** True if the bar is at the side of the page, false if it floats at the bottom. */
  landscape: boolean;
}

/** Rounded bar that contains the buttons of a page. */
export function RoundedBottomBar({ children, landscape }: RoundedBottomBarProps) {
  return (
    <div className={landscape ? `${styles.place} ${styles.side}` : styles.place}>
      <div className={styles.bar}>{children}</div>
    </div>
  );
}
