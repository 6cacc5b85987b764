/** Makes the browser ask for confirmation when the learner closes the page before `task` has ended. */
export function askBeforeLeaving(task: Promise<unknown>): void {
  const ask = (event: Event) => event.preventDefault();
  globalThis.addEventListener?.('beforeunload', ask);
  const isDone = () => globalThis.removeEventListener?.('beforeunload', ask);
  task.then(isDone, isDone);
}
