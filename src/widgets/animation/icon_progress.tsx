import type { CSSProperties, ReactNode } from 'react';
import styles from './icon_progress.module.css';

interface IconProgressProps {
  /** Filled part of the icon, from 0 to 1. */
  progress: number;
  icon: ReactNode;
  size: number;
}

/** Icon that shows progress by filling clockwise from the top. A full icon has the accent colour. */
export function IconProgress({ progress, icon, size }: IconProgressProps) {
  const style = { fontSize: size, '--progress': `${progress}turn` } as CSSProperties;
  return (
    <span className={progress === 1 ? `${styles.icon} ${styles.full}` : styles.icon} style={style}>
      <span className={styles.empty}>{icon}</span>
      <span className={styles.filled} aria-hidden>
        {icon}
      </span>
    </span>
  );
}
