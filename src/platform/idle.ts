/** Runs an action when the browser is idle, or after two seconds. Call the returned function to cancel the action. */
export function whenIdle(action: () => void): () => void {
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(action, 200);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(action, { timeout: 2000 });
  return () => cancelIdleCallback(request);
}
