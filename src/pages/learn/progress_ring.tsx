/*
 * Draws a ring from two SVG circles: a complete one as the track, and above it one whose dash
 * covers only the finished part. Setting `pathLength` to 100 lets the dash lengths be percentages,
 * whatever the radius.
 */
import CheckRounded from '@mui/icons-material/CheckRounded';
import clsx from 'clsx';
import { useTexts } from '../../l10n/use_texts';
import styles from './progress_ring.module.css';

interface ProgressRingProps {
  /** Filled part of the ring, from 0 to 1. */
  progress: number;
  /**
   * Shows the check mark. A full ring doesn't add it by itself.
   */
  checked: boolean;
}

/** Ring that shows the learner's progress in a lesson. */
export function ProgressRing({ progress, checked }: ProgressRingProps) {
  // A progress of 0.25 gives the dash "25 75". Rounding down announces 0.999 as 99, not as 100.
  return (
    <div
      role="progressbar"
      aria-label={useTexts().showcaseLessonProgressTitle}
      aria-valuenow={Math.floor(progress * 100)}
      className={clsx(styles.ring, progress === 1 && styles.full)}
    >
      <svg viewBox="0 0 36 36" aria-hidden>
        <circle cx="18" cy="18" r="16" pathLength="100" />
        <circle
          cx="18"
          cy="18"
          r="16"
          pathLength="100"
          strokeDasharray={`${progress * 100} ${100 - progress * 100}`}
        />
      </svg>
      {checked && <CheckRounded />}
    </div>
  );
}
