/** Why something can't be read or saved on this device. */

/** There is no database: the browser refuses it, or it can't be opened. The cause says more. */
export class NoDatabaseError extends Error {
  override readonly name = 'NoDatabaseError';

  constructor(override readonly cause: unknown) {
    super(`There is no database: ${cause}`);
  }
}

/** Another window of this browser has the database open. */
export class OpenElsewhereError extends Error {
  override readonly name = 'OpenElsewhereError';
}

/** The database was written by a newer version of the app, whose records this one could damage. */
export class NewerDatabaseError extends Error {
  override readonly name = 'NewerDatabaseError';
}

/** Whether the device is full, or the browser gives the app no more of it. Each storage has its own word for that. */
export function isOutOfSpace(error: unknown): boolean {
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  return name === 'QuotaExceededError' || /NO_SPACE|SQLITE_FULL|disk is full/.test(message);
}
