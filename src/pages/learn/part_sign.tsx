import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './part_sign.module.css';

interface PartSignProps {
  icon: ReactNode;
  /** How far the part of the lesson is: done, within reach, or (none) not yet. */
  state: boolean | undefined;
  text?: ReactNode;
  highlight?: boolean;
}

/** The state of one part of a lesson on its closed card: a small icon and a few signs. */
export const PartSign = ({ icon, state, text, highlight = false }: PartSignProps) => (
  <span
    className={clsx(
      styles.sign,
      highlight ? styles.highlight : state === undefined && styles.faint,
      state && styles.done,
    )}
  >
    {icon}
    {text && <span>{text}</span>}
  </span>
);
