import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './part_sign.module.css';

interface PartSignProps {
  icon: ReactNode;
  /** True if the learner has finished this part of the lesson. Undefined if that isn't known yet. */
  state: boolean | undefined;
  text?: ReactNode;
  /** Description for screen readers, if `text` isn't clear without the icon. */
  label?: string;
  highlight?: boolean;
}

/** Small icon with a short text. Shows the learner's progress in one part of a lesson, such as a quiz. */
export const PartSign = ({ icon, state, text, label, highlight = false }: PartSignProps) => (
  <span
    className={clsx(
      styles.sign,
      highlight ? styles.highlight : state === undefined && styles.faint,
      state && styles.done,
    )}
    {...(label && { role: 'img', 'aria-label': label })}
  >
    {icon}
    {text && <span>{text}</span>}
  </span>
);
