import { type ReactNode, useRef } from 'react';
import styles from './default_showcase.module.css';
import { ShowcaseBubble } from './showcase_bubble';
import { type StepKey, useTour } from './tour';

export interface ShowcaseOptions {
  /** Highlights a rounded rectangle instead of an ellipse. */
  rectangle?: boolean;
  extraBottomPadding?: boolean;
  /** Height on the screen to which the page scrolls the explained element: 0 is the top, 1 the bottom. */
  targetAlignment?: number;
}

interface DefaultShowcaseProps extends ShowcaseOptions {
  step: StepKey;
  title: string;
  description: string;
  /** Element that the step explains. */
  children: ReactNode;
}

/** Marks the element that a step of the guided tour explains, and shows the explanation when its turn comes. */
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
