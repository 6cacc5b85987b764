import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './cards.module.css';

interface BigTextCardProps {
  text: string;
  subtitle: string;
  icon: ReactNode;
  /** Draws the icon in pale grey instead of the primary colour. */
  dimmed?: boolean;
}

/** Card with one large text, such as the length of the learner's streak, and a subtitle that explains it. */
export const BigTextCard = ({ text, subtitle, icon, dimmed = false }: BigTextCardProps) => (
  <div className={styles.card}>
    <span className={styles.figure}>
      <span dir="ltr">{text}</span>
      <span className={clsx(styles.symbol, dimmed && styles.dimmed)}>{icon}</span>
    </span>
    <span className={styles.subtitle}>{subtitle}</span>
  </div>
);
