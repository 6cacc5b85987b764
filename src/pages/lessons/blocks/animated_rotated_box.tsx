import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { animate, curves } from '../../../widgets/animation/motion';
import styles from './animated_rotated_box.module.css';

interface AnimatedRotatedBoxProps {
  /** Clockwise rotation of the content, in steps of 90 degrees. */
  quarterTurns: number;
  children: ReactNode;
}

/** Box that rotates its content with an animation. The box has the size of the rotated content. */
export function AnimatedRotatedBox({ quarterTurns, children }: AnimatedRotatedBoxProps) {
  const box = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const previousQuarterTurns = useRef(quarterTurns);
  const sideways = quarterTurns % 2 !== 0;

  useLayoutEffect(() => {
    const outer = box.current;
    const inner = content.current;
    if (!sideways || !outer || !inner) return;
    const swapWidthAndHeight = () => {
      outer.style.width = `${inner.offsetHeight}px`;
      outer.style.height = `${inner.offsetWidth}px`;
    };
    swapWidthAndHeight();
    const observer = new ResizeObserver(swapWidthAndHeight);
    observer.observe(inner);
    return () => {
      observer.disconnect();
      outer.style.width = outer.style.height = '';
    };
  }, [sideways]);

  useLayoutEffect(() => {
    const from = previousQuarterTurns.current - quarterTurns;
    previousQuarterTurns.current = quarterTurns;
    if (from === 0 || !content.current) return;
    animate(content.current, [{ rotate: `${from * 90}deg` }, { rotate: '0deg' }], {
      duration: 250,
      easing: curves.cubicInOut,
    });
  }, [quarterTurns]);

  return (
    <div ref={box} className={sideways ? `${styles.box} ${styles.sideways}` : styles.box}>
      <div ref={content} className={styles.content} style={{ transform: `rotate(${quarterTurns * 90}deg)` }}>
        {children}
      </div>
    </div>
  );
}
