import type { CSSProperties } from 'react';
import { useTexts } from '../../l10n/use_texts';
import styles from './animated_progress_bar.module.css';

interface AnimatedProgressBarProps {
  /** Filled part of the progress bar, from 0 to 1. */
  value: number;
  color: string;
  /** Opacity of the progress bar, from 0 to 1. */
  opacity?: number;
}

/** Progress bar that animates changes of its value. */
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
