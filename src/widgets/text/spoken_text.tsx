import type { ReactNode } from 'react';
import styles from './spoken_text.module.css';

interface SpokenTextProps {
  children: ReactNode;
  /** `status` to announce the text whenever it changes. The element must already exist before the change. */
  role?: 'status';
}

/** Invisible text that only screen readers read. */
export const SpokenText = ({ children, role }: SpokenTextProps) => (
  <span className={styles.spoken} role={role}>
    {children}
  </span>
);
