import { type ComponentType, createElement, type ReactNode, Suspense, use } from 'react';
import { loadOnce } from '../../utils/load_once';
import { ErrorBoundary } from './error_boundary';

/** Component whose code is loaded on demand: by calling `preload`, or when the component is first drawn. */
export type LazyView<P> = ComponentType<P> & { preload(): Promise<unknown> };

/** Creates a component whose code is loaded on demand. Unlike React's `lazy`, tries again after a failed download. */
export function lazyView<P extends object>(load: () => Promise<ComponentType<P>>): LazyView<P> {
  const preload = loadOnce<void, ComponentType<P>>(load);
  return Object.assign((props: P) => createElement(use(preload()), props), { preload });
}

interface OptionalProps {
  /** When this value changes after a failure, the children are loaded again. */
  attempt?: unknown;
  children: ReactNode;
}

/** Shows its children once they are loaded, and nothing if loading fails. For elements that aren't essential. */
export const Optional = ({ attempt, children }: OptionalProps) => (
  <ErrorBoundary attempt={attempt} fallback={null}>
    <Suspense>{children}</Suspense>
  </ErrorBoundary>
);
