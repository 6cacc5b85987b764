import type { ReactNode } from 'react';
import styles from './below_rounded_bar.module.css';

/** Page content below a `RoundedAppBar`. The content also fills the space behind the bar's rounded corners. */
export const BelowRoundedBar = ({ children }: { children: ReactNode }) => (
  <div className={styles.page}>{children}</div>
);
