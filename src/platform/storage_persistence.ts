/**
 * Asks the browser not to clear what this app saves when the device runs out of space. False when it refuses,
 * none where there is nothing to ask.
 */
export async function askForPersistence(): Promise<boolean | undefined> {
  const storage = globalThis.navigator?.storage;
  if (!storage?.persist) return undefined;
  return (await storage.persisted()) || storage.persist();
}
