import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './looping_motion.module.css';

/** An icon that grows out of nothing, overshoots a little and then breathes. */
export const GrowAndHover = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.growAndHover)}>{icon}</span>
);
