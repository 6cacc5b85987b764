/** Makes the browser ask before the page is left, until a task is done. */
export function askBeforeLeaving(task: Promise<unknown>): void {
  const ask = (event: Event) => event.preventDefault();
  globalThis.addEventListener?.('beforeunload', ask);
  const isDone = () => globalThis.removeEventListener?.('beforeunload', ask);
  task.then(isDone, isDone);
}
