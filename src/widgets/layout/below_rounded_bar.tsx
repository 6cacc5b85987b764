import type { ReactNode } from 'react';
import styles from './below_rounded_bar.module.css';

/** The page below a `RoundedAppBar`: it goes on behind the bar's round corners. */
export const BelowRoundedBar = ({ children }: { children: ReactNode }) => (
  <div className={styles.page}>{children}</div>
);
