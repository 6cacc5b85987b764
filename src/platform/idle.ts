/** Runs an action once the browser has nothing more urgent to do, unless the returned function is called first. */
export function whenIdle(action: () => void): () => void {
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(action, 200);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(action, { timeout: 2000 });
  return () => cancelIdleCallback(request);
}
