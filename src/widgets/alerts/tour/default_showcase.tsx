import { type ReactNode, useRef } from 'react';
import styles from './default_showcase.module.css';
import { ShowcaseBubble } from './showcase_bubble';
import { type StepKey, useTour } from './tour';

export interface ShowcaseOptions {
  /** Leaves a rounded rectangle bright, not a round shape. */
  rectangle?: boolean;
  extraBottomPadding?: boolean;
  /** Where on the screen the page scrolls it to: 0 the top, 1 the bottom. */
  targetAlignment?: number;
}

interface DefaultShowcaseProps extends ShowcaseOptions {
  step: StepKey;
  title: string;
  description: string;
  /** What the step shows. */
  children: ReactNode;
}

/** Marks what a step of a tour shows, and shows the step while it is its turn. */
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
