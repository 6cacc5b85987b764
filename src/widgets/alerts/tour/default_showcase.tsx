import { type ReactNode, useRef } from 'react';
import styles from './default_showcase.module.css';
import { ShowcaseBubble } from './showcase_bubble';
import { type StepKey, useTour } from './tour';

export interface ShowcaseOptions {
  /** True if the highlighted area is a rounded rectangle instead of an ellipse. */
  rectangle?: boolean;
  extraBottomPadding?: boolean;
  /** Vertical position of the highlighted element on the screen after scrolling, from 0 (top) to 1 (bottom). */
  targetAlignment?: number;
}

interface DefaultShowcaseProps extends ShowcaseOptions {
  step: StepKey;
  title: string;
  description: string;
  /** Element that this step of the guided tour explains. */
  children: ReactNode;
}

/** Wraps an element that a guided tour explains. The explanation appears when the tour reaches the given step. */
export function DefaultShowcase({ step, children, ...explanation }: DefaultShowcaseProps) {
  const target = useRef<HTMLSpanElement>(null);
  const tour = useTour();
  return (
    <>
      <span ref={target} className={styles.target}>
        {children}
      </span>
      {tour.step === step && (
        <ShowcaseBubble target={target} onNext={tour.next} onLeave={tour.leave} {...explanation} />
      )}
    </>
  );
}
