/** Guided tours. Each step highlights one element, dims the rest of the screen, and explains the element. */

import { createContext, Fragment, type ReactNode, use, useEffect, useState } from 'react';
import { pageStack, usePage } from '../../navigation/page_handle';

/** Identifies a step of a guided tour. A `DefaultShowcase` with this key wraps the element that the step explains. */
export class StepKey {
  constructor(readonly name: string) {}
}

interface Tour {
  /**
   * Starts a guided tour. Each tap continues with the next step. `onLeft` is called if the learner leaves the tour
   * early, or if the tour can't start because another page or dialog is open above the page.
   */
  start(steps: readonly StepKey[], onLeft?: () => void): void;
  readonly step?: StepKey | undefined;
  next(): void;
  leave(): void;
}

const TourContext = createContext<Tour>({ start() {}, next() {}, leave() {} });

/** Returns the guided tour of the nearest `TourHost` around the component. */
export const useTour = () => use(TourContext);

interface TourHostProps {
  children: ReactNode;
  onStepStart?: (index: number, step: StepKey) => void;
  onFinish?: () => void;
}

interface RunningTour {
  readonly steps: readonly StepKey[];
  readonly index: number;
  /** Id of the tour's entry on the page stack. The entry lets the Back button close the tour instead of the page. */
  readonly id: number;
}

/** Provides a guided tour to its children. `onFinish` is called after the last step, not if the tour ends early. */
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
