import type { CSSProperties } from 'react';
import { useTexts } from '../../l10n/use_texts';
import styles from './animated_progress_bar.module.css';

interface AnimatedProgressBarProps {
  /** From 0 to 1. */
  value: number;
  color: string;
  /** How opaque the bar is: a faint bar gets an equally faint track. */
  opacity?: number;
}

/** A progress bar that glides to its new value. */
export function AnimatedProgressBar({ value, color, opacity = 1 }: AnimatedProgressBarProps) {
  const style = {
    '--value': value,
    '--color': color,
    '--opacity': opacity,
    '--track': opacity < 0.5 ? opacity : 0.7,
  } as CSSProperties;
  return (
    <div
      role="progressbar"
      aria-label={useTexts().showcaseLessonProgressTitle}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(value * 100)}
      className={styles.track}
      style={style}
    >
      <div className={styles.bar} />
    </div>
  );
}
