import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './cards.module.css';

interface BigTextCardProps {
  text: string;
  subtitle: string;
  icon: ReactNode;
  /** True to draw the icon in pale grey instead of the primary colour. */
  dimmed?: boolean;
}

/** Card with a large text and a subtitle, such as "12" and "Longest streak". */
export const BigTextCard = ({ text, subtitle, icon, dimmed = false }: BigTextCardProps) => (
  <div className={styles.card}>
    <span className={styles.figure}>
      <span dir="ltr">{text}</span>
      <span className={clsx(styles.symbol, dimmed && styles.dimmed)}>{icon}</span>
    </span>
    <span className={styles.subtitle}>{subtitle}</span>
  </div>
);
