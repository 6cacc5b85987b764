/** Guided tours. Each step highlights one element, dims the rest of the screen, and explains the element in a bubble. */

import { createContext, Fragment, type ReactNode, use, useEffect, useState } from 'react';
import { pageStack, usePage } from '../../navigation/page_handle';

/** Identifies a step of a tour. The `DefaultShowcase` with the same key marks the element that the step explains. */
export class StepKey {
  constructor(readonly name: string) {}
}

interface Tour {
  /**
   * Shows the steps one by one, each until the learner taps. If the learner goes back before the last step, `onLeft` is
   * called instead of the host's `onFinish`. If another page or dialog is open above the page, the tour doesn't start, and
   * `onLeft` is called at once.
   */
  start(steps: readonly StepKey[], onLeft?: () => void): void;
  readonly step?: StepKey | undefined;
  next(): void;
  leave(): void;
}

const TourContext = createContext<Tour>({ start() {}, next() {}, leave() {} });

/** Returns the tour of the nearest `TourHost` around the component. */
export const useTour = () => use(TourContext);

interface TourHostProps {
  children: ReactNode;
  onStepStart?: (index: number, step: StepKey) => void;
  onFinish?: () => void;
}

interface RunningTour {
  readonly steps: readonly StepKey[];
  readonly index: number;
  /** Entry of the tour on the page stack. Like a dialog, it lets the Back button close the tour instead of the page. */
  readonly id: number;
}

/** Provides tours for its children. If the host is removed during a tour, the tour ends without calling `onFinish`. */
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
