import type { ReactNode } from 'react';
import styles from './looping_motion.module.css';

/** Pulses its child gently, to say "press me". */
export const GrowingWidget = ({ children }: { children: ReactNode }) => (
  <div className={styles.growing}>{children}</div>
);
