/** Reports when the app is hidden (by another app, another tab or a dark screen) and when it is visible again. */

export interface LifecycleListener {
  paused?(): void;
  resumed?(): void;
}

/** True while another app or tab covers the app, or while the screen is dark. */
export const isAppHidden = (): boolean => globalThis.document?.hidden === true;

export function listenToLifecycle({ paused, resumed }: LifecycleListener): () => void {
  const changed = () => (document.hidden ? paused?.() : resumed?.());
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}
