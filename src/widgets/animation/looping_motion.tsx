import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './looping_motion.module.css';

/** Makes its child pulse gently, to invite a tap. */
export const GrowingWidget = ({ children }: { children: ReactNode }) => (
  <div className={styles.growing}>{children}</div>
);

/** Icon that floats up and down. */
export const HoveringIcon = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.hovering)}>{icon}</span>
);

/** Icon that grows from nothing when it appears, and then pulses. */
export const GrowAndHover = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.growAndHover)}>{icon}</span>
);
