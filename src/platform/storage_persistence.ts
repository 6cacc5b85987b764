/** Protects the app's data from being deleted by the browser, which may happen when the device is full. */

/** Asks the browser never to delete the app's data. Returns undefined if the browser doesn't support that. */
export async function askForPersistence(): Promise<boolean | undefined> {
  const storage = globalThis.navigator?.storage;
  if (!storage?.persist) return undefined;
  return (await storage.persisted()) || storage.persist();
}

const MARK = 'hasSaved';

/** Notes that this device has saved records, in `localStorage`, which browsers keep even when the device is full. */
export function markSaved(): void {
  try {
    localStorage.setItem(MARK, 'true');
  } catch {
    // Ignored: without this mark, the app just can't warn the learner when the browser deletes their records.
  }
}

/** True when this device has ever saved records, even if the browser has deleted them since. */
export function wasSaved(): boolean {
  try {
    return localStorage.getItem(MARK) !== null;
  } catch {
    return false;
  }
}
