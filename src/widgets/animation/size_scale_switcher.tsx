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
  /** Without a child, the previous one shrinks out of view. */
  children?: ReactNode;
  axis: SwitchAxis;
}

/** Makes a new child grow from its centre, and shrinks the previous child back into its centre. */
export const SizeScaleSwitcher = ({ children, axis }: SizeScaleSwitcherProps) => (
  <AnimatedSwitcher motion={motions[axis]}>{children}</AnimatedSwitcher>
);
