import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './looping_motion.module.css';

/** An icon that floats up and down. */
export const HoveringIcon = ({ icon }: { icon: ReactNode }) => (
  <span className={clsx(styles.inline, styles.hovering)}>{icon}</span>
);
