import type { ReactNode } from 'react';
import { AnimatedSwitcher, type SwitchAxis } from './animated_switcher';
import { curves } from './motion';

interface UnwrapSwitcherProps {
  shown: boolean;
  children: ReactNode;
  axis?: SwitchAxis;
  /** Edge from which the child unfolds: -1 for the top or start, 1 for the bottom or end. */
  axisAlignment?: number;
}

/** Shows and hides its child with an unfolding animation. */
export function UnwrapSwitcher({
  shown,
  children,
  axis = 'vertical',
  axisAlignment = -1,
}: UnwrapSwitcherProps) {
  const motion = { duration: 400, easing: curves.cubicInOut, reveal: [axis], alignment: axisAlignment };
  return <AnimatedSwitcher motion={motion}>{shown ? children : undefined}</AnimatedSwitcher>;
}
