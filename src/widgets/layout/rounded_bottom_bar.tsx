import type { ReactNode } from 'react';
import styles from './rounded_bottom_bar.module.css';

interface RoundedBottomBarProps {
  children: ReactNode;
  /** Stands at the side of the page instead of floating at its bottom. */
  landscape: boolean;
}

/** The bar that holds a page's controls. */
export function RoundedBottomBar({ children, landscape }: RoundedBottomBarProps) {
  return (
    <div className={landscape ? `${styles.place} ${styles.side}` : styles.place}>
      <div className={styles.bar}>{children}</div>
    </div>
  );
}
