/** Errors that explain why records can't be read or saved on this device. */

/** The database can't be opened, or the browser doesn't allow databases. */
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

/** True when the disk is full or the browser's storage limit is reached. Each kind of storage has its own error. */
export function isOutOfSpace(error: unknown): boolean {
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  return name === 'QuotaExceededError' || /NO_SPACE|SQLITE_FULL|disk is full/.test(message);
}
