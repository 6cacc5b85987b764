import type { CSSProperties, ReactNode } from 'react';
import styles from './rounded_bottom_bar.module.css';

interface RoundedBottomBarProps {
  children: ReactNode;
  /** Stands at the side of the page instead of floating at its bottom. */
  landscape: boolean;
  color?: string;
  elevation?: number;
}

/** The bar that holds a page's controls. */
export function RoundedBottomBar({ children, landscape, color, elevation = 1 }: RoundedBottomBarProps) {
  const style = { '--elevation': elevation, ...(color && { '--bar': color }) } as CSSProperties;
  return (
    <div className={landscape ? `${styles.place} ${styles.side}` : styles.place} style={style}>
      <div className={styles.bar}>{children}</div>
    </div>
  );
}
