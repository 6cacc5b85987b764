import { IconButton } from '@mui/material';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { usePage } from '../navigation/page_handle';
import { curves, prefersReducedMotion } from './motion';
import styles from './ripple_icon_button.module.css';
import { TriggerController } from './trigger_controller';

export class RippleController extends TriggerController {
  triggerRipple(): void {
    this.trigger();
  }
}

interface RippleIconButtonProps {
  icon: ReactNode;
  onPressed: () => void;
  controller: RippleController;
  /** Time in milliseconds after which `onPressed` is called even if the learner hasn't pressed the button. */
  autoTriggerDelay?: number;
  /** Accessible name of the button. */
  label?: string;
}

/** Play button with a ripple animation, which the controller triggers when a sound starts. */
export function RippleIconButton({
  icon,
  onPressed,
  controller,
  autoTriggerDelay,
  label,
}: RippleIconButtonProps) {
  const rings = useRef<HTMLSpanElement>(null);
  const pressed = useRef(false);
  const page = usePage();

  const press = () => {
    pressed.current = true;
    onPressed();
  };
  const autoPress = useEffectEvent(() => {
    if (!pressed.current && page.isOpen) press();
  });

  useEffect(() => {
    if (autoTriggerDelay === undefined) return;
    const timer = setTimeout(autoPress, autoTriggerDelay);
    return () => clearTimeout(timer);
  }, [autoTriggerDelay]);

  useEffect(() => controller.attach(() => rings.current && sendRing(rings.current)), [controller]);

  return (
    <span className={styles.box}>
      <span ref={rings} className={styles.rings} aria-hidden />
      <IconButton className={styles.button} disableRipple onClick={press} aria-label={label}>
        {icon}
      </IconButton>
    </span>
  );
}

function sendRing(layer: HTMLElement) {
  const ring = document.createElement('span');
  layer.append(ring);
  const growth = prefersReducedMotion() ? ['scale(1)', 'scale(1)'] : ['scale(0)', 'scale(1)'];
  const motion = ring.animate?.(
    { transform: growth, opacity: [1, 0] },
    { duration: 1000, easing: curves.cubicOut },
  );
  if (motion) motion.onfinish = () => ring.remove();
  else ring.remove();
}
