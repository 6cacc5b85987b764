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
  /** None shrinks the one that was there away. */
  children?: ReactNode;
  axis: SwitchAxis;
}

/** Grows its child out of the middle and shrinks it back into it. */
export const SizeScaleSwitcher = ({ children, axis }: SizeScaleSwitcherProps) => (
  <AnimatedSwitcher motion={motions[axis]}>{children}</AnimatedSwitcher>
);
