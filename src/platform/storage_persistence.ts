/** Protects the app's data from being deleted by the browser, which may happen when the device is full. */

/**
 * Asks the browser never to delete the app's data, and returns the browser's answer. Returns undefined if the browser
 * doesn't support this request.
 */
export async function askForPersistence(): Promise<boolean | undefined> {
  const storage = globalThis.navigator?.storage;
  if (!storage?.persist) return undefined;
  return (await storage.persisted()) || storage.persist();
}

const MARK = 'hasSaved';

/** Remembers that this device has saved records. Browsers keep `localStorage` even when they delete databases. */
export function markSaved(): void {
  try {
    localStorage.setItem(MARK, 'true');
  } catch {
    // Ignores the error, because the app also works without `localStorage`.
  }
}

/** Returns whether this device has ever saved records, even if the browser has deleted them since. */
export function wasSaved(): boolean {
  try {
    return localStorage.getItem(MARK) !== null;
  } catch {
    return false;
  }
}
