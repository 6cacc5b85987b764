import type { ReactNode } from 'react';
import { AnimatedSwitcher, type SwitchAxis } from './animated_switcher';
import { curves } from './motion';
import styles from './unwrap_switcher.module.css';

interface UnwrapSwitcherProps {
  shown: boolean;
  children: ReactNode;
  axis?: SwitchAxis;
  /** Fades the whole while it folds. */
  fade?: boolean;
  /** Sets off and arrives more gently. */
  cubic?: boolean;
  /** The edge that the child folds towards: -1 the start, 1 the end. */
  axisAlignment?: number;
}

/** Unfolds its child to show it and folds it away to hide it. */
export function UnwrapSwitcher({
  shown,
  children,
  axis = 'vertical',
  fade = false,
  cubic = true,
  axisAlignment = -1,
}: UnwrapSwitcherProps) {
  const easing = cubic ? curves.cubicInOut : curves.easeInOut;
  const switcher = (
    <AnimatedSwitcher motion={{ duration: 400, easing, reveal: [axis], alignment: axisAlignment }}>
      {shown ? children : undefined}
    </AnimatedSwitcher>
  );
  if (!fade) return switcher;
  return (
    <div className={styles.fade} style={{ opacity: shown ? 1 : 0, transitionTimingFunction: easing }}>
      {switcher}
    </div>
  );
}
