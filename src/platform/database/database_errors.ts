/** Errors that explain why records can't be read or saved on this device. */

/** Thrown when the database can't be opened, for example because the browser doesn't allow databases. */
export class NoDatabaseError extends Error {
  override readonly name = 'NoDatabaseError';

  constructor(override readonly cause: unknown) {
    super(`The database is not available: ${cause}`);
  }
}

/** Thrown when another window of the browser has the database open. */
export class OpenElsewhereError extends Error {
  override readonly name = 'OpenElsewhereError';
}

/** Thrown when the database was written by a newer version of the app. This version could damage the newer records. */
export class NewerDatabaseError extends Error {
  override readonly name = 'NewerDatabaseError';
}

/** Returns whether an error means that no space is left, on the disk or within the browser's storage limit. */
export function isOutOfSpace(error: unknown): boolean {
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  return name === 'QuotaExceededError' || /NO_SPACE|SQLITE_FULL|disk is full/.test(message);
}
