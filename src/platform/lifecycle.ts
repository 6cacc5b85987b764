/** Tells when the learner leaves the app for another one, or turns the screen off, and when they come back. */

export interface LifecycleListener {
  paused?(): void;
  resumed?(): void;
}

export function listenToLifecycle({ paused, resumed }: LifecycleListener): () => void {
  const changed = () => (document.hidden ? paused?.() : resumed?.());
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}
