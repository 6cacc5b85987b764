import { type ComponentType, createElement, type ReactNode, Suspense, use } from 'react';
import { loadOnce } from '../../utils/load_once';
import { ErrorBoundary } from './error_boundary';

/** A component whose code is fetched ahead with `preload`, or at the latest when it is drawn. */
export type LazyView<P> = ComponentType<P> & { preload(): Promise<unknown> };

/** React's own `lazy` remembers a failure for good. */
export function lazyView<P extends object>(load: () => Promise<ComponentType<P>>): LazyView<P> {
  const preload = loadOnce<void, ComponentType<P>>(load);
  return Object.assign((props: P) => createElement(use(preload()), props), { preload });
}

interface OptionalProps {
  /** A new value tries again what failed. */
  attempt?: unknown;
  children: ReactNode;
}

/** What a page can do without: until its code is there, and when it can't be had, nothing stands in its place. */
export const Optional = ({ attempt, children }: OptionalProps) => (
  <ErrorBoundary attempt={attempt} fallback={null}>
    <Suspense>{children}</Suspense>
  </ErrorBoundary>
);
