/** A guided tour: the screen is dimmed but for one thing at a time, and a bubble explains it. */

import { createContext, type ReactNode, use, useState } from 'react';

/** Names a step of a tour. What the step shows carries the same key in its `DefaultShowcase`. */
export class StepKey {
  constructor(readonly name: string) {}
}

interface Tour {
  /** Shows the steps in this order, each until the learner taps. */
  start(steps: readonly StepKey[]): void;
  readonly step?: StepKey;
  next(): void;
}

const TourContext = createContext<Tour>({ start() {}, next() {} });

/** The nearest tour around the component. */
export const useTour = () => use(TourContext);

interface TourHostProps {
  children: ReactNode;
  onStepStart?: (index: number, step: StepKey) => void;
  onFinish?: () => void;
}

/** Stands around what its tours show. A tour that runs when the host goes ends without `onFinish`. */
export function TourHost({ children, onStepStart, onFinish }: TourHostProps) {
  const [state, setState] = useState<{ steps: readonly StepKey[]; index: number }>();

  const show = (steps: readonly StepKey[], index: number) => {
    const step = steps[index];
    setState(step && { steps, index });
    if (step) onStepStart?.(index, step);
    else onFinish?.();
  };
  const tour = {
    start: (steps: readonly StepKey[]) => show(steps, 0),
    next: () => state && show(state.steps, state.index + 1),
    step: state?.steps[state.index],
  };
  return <TourContext value={tour}>{children}</TourContext>;
}
