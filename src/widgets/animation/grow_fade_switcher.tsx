import type { ReactNode } from 'react';
import { AnimatedSwitcher, type SwitchMotion } from './animated_switcher';
import { curves } from './motion';

const motion: SwitchMotion = {
  duration: 400,
  easing: curves.cubicInOut,
  reveal: ['vertical', 'horizontal'],
  from: { transform: 'scale(0)', opacity: 0 },
};

/** Shows one child. A child with a new key grows and fades in, while the previous child shrinks and fades out. */
export const GrowFadeSwitcher = ({ children }: { children: ReactNode }) => (
  <AnimatedSwitcher motion={motion}>{children}</AnimatedSwitcher>
);
