import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useStatusBarColour } from '../../theme/status_bar';
import { BackButton } from '../navigation/back_button';
import styles from './page_bar.module.css';

interface PageBarProps {
  /** None makes the bar transparent. */
  title?: ReactNode;
  actions?: ReactNode;
  color?: string | undefined;
  foregroundColor?: string | undefined;
}

/** The straight bar at the top of a page that was opened from another one: back, and a title in the middle. */
export function PageBar({ title, actions, color, foregroundColor }: PageBarProps) {
  const colours = {
    '--bar': title ? color : undefined,
    '--on-bar': title ? foregroundColor : undefined,
  } as CSSProperties;
  const bar = useRef<HTMLElement>(null);
  useStatusBarColour(bar);
  return (
    <header ref={bar} className={title ? styles.bar : `${styles.bar} ${styles.clear}`} style={colours}>
      <BackButton />
      <h1 className={styles.title} dir="auto">
        {title}
      </h1>
      <div className={styles.actions}>{actions}</div>
    </header>
  );
}
