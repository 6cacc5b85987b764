/** Whether the browser keeps what the app saves. When the device is full, it may clear all of it at once. */

/** Asks the browser to keep it. False when it refuses, none where there is nothing to ask. */
export async function askForPersistence(): Promise<boolean | undefined> {
  const storage = globalThis.navigator?.storage;
  if (!storage?.persist) return undefined;
  return (await storage.persisted()) || storage.persist();
}

const MARK = 'hasSaved';

/** Leaves a mark that something is saved, in a place that isn't cleared for want of space. */
export function markSaved(): void {
  try {
    localStorage.setItem(MARK, 'true');
  } catch {
    // Without it the learner isn't told what became of the rest.
  }
}

/** Whether something was saved on this device, be it still there or not. */
export function wasSaved(): boolean {
  try {
    return localStorage.getItem(MARK) !== null;
  } catch {
    return false;
  }
}
