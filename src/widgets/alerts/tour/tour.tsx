/** A guided tour: the screen is dimmed but for one thing at a time, and a bubble explains it. */

import { createContext, Fragment, type ReactNode, use, useEffect, useState } from 'react';
import { pageStack, usePage } from '../../navigation/page_handle';

/** Names a step of a tour. What the step shows carries the same key in its `DefaultShowcase`. */
export class StepKey {
  constructor(readonly name: string) {}
}

interface Tour {
  /**
   * Shows the steps in this order, each until the learner taps. `onLeft` is called in place of the host's `onFinish`
   * when the learner goes back instead, or has already opened something over the page: then the tour doesn't start.
   */
  start(steps: readonly StepKey[], onLeft?: () => void): void;
  readonly step?: StepKey | undefined;
  next(): void;
  leave(): void;
}

const TourContext = createContext<Tour>({ start() {}, next() {}, leave() {} });

/** The nearest tour around the component. */
export const useTour = () => use(TourContext);

interface TourHostProps {
  children: ReactNode;
  onStepStart?: (index: number, step: StepKey) => void;
  onFinish?: () => void;
}

interface RunningTour {
  readonly steps: readonly StepKey[];
  readonly index: number;
  /** The tour lies on the page stack like a dialog, so that going back closes it and not the page. */
  readonly id: number;
}

/** Stands around what its tours show. A tour that runs when the host goes ends without `onFinish`. */
export function TourHost({ children, onStepStart, onFinish }: TourHostProps) {
  const page = usePage();
  const [running, setRunning] = useState<RunningTour>();
  const id = running?.id;
  useEffect(() => {
    if (id !== undefined) return () => pageStack.close(id);
  }, [id]);

  const show = (tour: RunningTour) => {
    const step = tour.steps[tour.index];
    if (!step) return pageStack.close(tour.id, 'finished');
    setRunning(tour);
    onStepStart?.(tour.index, step);
  };
  const start = async (steps: readonly StepKey[], onLeft?: () => void) => {
    if (!page.isOnTop) return onLeft?.();
    const end = pageStack.open(<Fragment />, 'dialog');
    show({ steps, index: 0, id: pageStack.top ?? 0 });
    const isFinished = (await end) === 'finished';
    setRunning(undefined);
    if (isFinished) onFinish?.();
    else onLeft?.();
  };
  const tour: Tour = {
    start,
    next: () => running && show({ ...running, index: running.index + 1 }),
    leave: () => id !== undefined && pageStack.close(id),
    step: running?.steps[running.index],
  };
  return <TourContext value={tour}>{children}</TourContext>;
}
