import type { ReactNode } from 'react';
import { AnimatedSwitcher, type SwitchAxis, type SwitchMotion } from './animated_switcher';
import { curves } from './motion';

const motionAlong = (axis: SwitchAxis): SwitchMotion => ({
  duration: 250,
  easing: curves.cubicInOut,
  reveal: [axis],
  from: { transform: 'scale(0)' },
});
const motions = { vertical: motionAlong('vertical'), horizontal: motionAlong('horizontal') };

interface SizeScaleSwitcherProps {
  /** Child to show. If it is undefined, the previous child shrinks and disappears. */
  children?: ReactNode;
  axis: SwitchAxis;
}

/** Shows one child. A new child grows from its centre, and the previous child shrinks into its centre. */
export const SizeScaleSwitcher = ({ children, axis }: SizeScaleSwitcherProps) => (
  <AnimatedSwitcher motion={motions[axis]}>{children}</AnimatedSwitcher>
);
