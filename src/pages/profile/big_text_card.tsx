import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './cards.module.css';

interface BigTextCardProps {
  text: string;
  subtitle: string;
  icon: ReactNode;
  /** Shows the icon as if it were out. */
  dimmed?: boolean;
}

/** A figure to be proud of. */
export const BigTextCard = ({ text, subtitle, icon, dimmed = false }: BigTextCardProps) => (
  <div className={styles.card}>
    <span className={styles.figure}>
      <span dir="ltr">{text}</span>
      <span className={clsx(styles.symbol, dimmed && styles.dimmed)}>{icon}</span>
    </span>
    <span className={styles.subtitle}>{subtitle}</span>
  </div>
);
