import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './looping_motion.module.css';

/** Pulses its child gently, to say "press me". */
export const GrowingWidget = ({ children }: { children: ReactNode }) => (
  <div className={styles.growing}>{children}</div>
);

/** An icon that floats up and down. */
export const HoveringIcon = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.hovering)}>{icon}</span>
);

/** An icon that grows out of nothing, overshoots a little and then breathes. */
export const GrowAndHover = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.growAndHover)}>{icon}</span>
);
