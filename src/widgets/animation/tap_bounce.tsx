import clsx from 'clsx';
import { type KeyboardEvent, type ReactNode, type SyntheticEvent, useEffect, useRef } from 'react';
import { bounce, curves } from './motion';
import styles from './tap_bounce.module.css';
import { TriggerController } from './trigger_controller';

export class TapBounceController extends TriggerController {
  triggerBounce(): void {
    this.trigger();
  }
}

interface TapBounceProps {
  children: ReactNode;
  onTap?: (event: SyntheticEvent) => void;
  /** Lets a parent component start the bounce animation. With a controller, taps don't start the animation. */
  controller?: TapBounceController;
  className?: string;
  /** Name of the button for screen readers, if the text of its child is missing or unclear without an icon. */
  label?: string | undefined;
  /** True if the Tab key and screen readers skip the button. */
  touchOnly?: boolean | undefined;
}

/** Enlarges its child for a moment when the learner taps it. */
export function TapBounce({
  children,
  onTap,
  controller,
  className = '',
  label,
  touchOnly = false,
}: TapBounceProps) {
  const box = useRef<HTMLDivElement>(null);
  const motion = useRef<Animation>(undefined);

  const triggerBounce = () => {
    if (!box.current) return;
    motion.current = bounce(
      box.current,
      motion.current,
      [{ transform: 'scale(1)' }, { transform: 'scale(1.15)' }],
      curves.easeOut,
    );
  };
  const latest = useRef(triggerBounce);
  useEffect(() => {
    latest.current = triggerBounce;
  });
  useEffect(() => controller?.attach(() => latest.current()), [controller]);

  const tap = (event: SyntheticEvent) => {
    onTap?.(event);
    if (!controller) triggerBounce();
  };
  const button = onTap && {
    role: 'button',
    tabIndex: touchOnly ? undefined : 0,
    'aria-label': label,
    'aria-hidden': touchOnly || undefined,
    onKeyDown: (event: KeyboardEvent) => {
      if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
      event.preventDefault();
      tap(event);
    },
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: `button` adds the role whenever there is an `onTap`
    // biome-ignore lint/a11y/useKeyWithClickEvents: `button` adds the keyboard handler
    <div ref={box} className={clsx(styles.box, className)} onClick={tap} {...button}>
      {children}
    </div>
  );
}
