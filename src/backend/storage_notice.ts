/** Notices that tell the learner about problems with saving data on this device. */
import { atom } from 'nanostores';
import type { AppLocalizations } from '../l10n/app_localizations';
import { isOutOfSpace, NewerDatabaseError, NoDatabaseError } from '../platform/database/database_errors';

export type StorageNoticeKind =
  /** Another window of this browser is using the database. */
  | 'openElsewhere'
  /** The browser deleted all saved data while the app was open. The records can be read until the app is closed. */
  | 'cleared'
  /** The browser deleted all saved data while the app was closed. */
  | 'gone'
  /** The database was damaged. All readable records were copied into a new one. */
  | 'damaged'
  /** The database was last used by a newer version of the app. */
  | 'newerVersion'
  /** The browser has no storage for this app, or refuses access. */
  | 'unavailable'
  /** The device is full, so the last change was not saved. */
  | 'full'
  /** The last change was not saved, although the device isn't full. */
  | 'notSaved'
  /** All records of the learner are unreadable. */
  | 'notRead'
  /** Some of the learner's records can't be read. */
  | 'partlyRead';

export interface StorageNotice {
  readonly kind: StorageNoticeKind;
  /** Called by the notice's button. Without an action, the notice has no button. */
  readonly action?: (() => void | Promise<void>) | undefined;
}

/** The visible notice, if any. Set it to `undefined` to close the notice. */
export const storageNotice = atom<StorageNotice | undefined>();

/** Notice that appears when the open dialog closes. */
const nextNotice = atom<StorageNotice | undefined>();
/** Store for new notices: `nextNotice` while the action of a dialog is running, otherwise `storageNotice`. */
let target = storageNotice;

/**
 * Returns true if the notice is a dialog, which stays open until the learner answers. Other notices disappear after a
 * while.
 */
export const isDialog = ({ kind }: StorageNotice): boolean => dialogs.includes(kind);
const dialogs: readonly StorageNoticeKind[] = ['openElsewhere', 'cleared', 'gone', 'damaged'];

/** Shows a notice, unless a dialog is waiting for an answer. */
export function showStorageNotice(kind: StorageNoticeKind, action?: StorageNotice['action']): void {
  const current = target.get();
  // "Save again" is more urgent than "Continue here", because only this window can still read the deleted records.
  const isUrgent = kind === 'cleared' && current?.kind === 'openElsewhere';
  if (!current || !isDialog(current) || isUrgent) target.set({ kind, action });
  // Shows the new dialog after a dialog that only informs. The actions of other dialogs reopen the database.
  else if (isDialog({ kind }) && !current.action) nextNotice.set({ kind, action });
}

/** Cancels the notice "openElsewhere" if it hasn't appeared yet, because this window has opened the database again. */
export function cancelOpenElsewhereNotice(): void {
  if (nextNotice.get()?.kind === 'openElsewhere') nextNotice.set(undefined);
}

/**
 * Runs the action of the open dialog, and closes the dialog when the action has finished. Until then, the learner can't
 * change anything, because the change might not be saved.
 */
export async function answerDialog(): Promise<void> {
  if (target === nextNotice) return;
  target = nextNotice;
  try {
    await storageNotice.get()?.action?.();
  } finally {
    target = storageNotice;
    storageNotice.set(nextNotice.get());
    nextNotice.set(undefined);
  }
}

const reload = () => location.reload();

let hasShownNoDatabase = false;

/**
 * Informs the learner that a change was not saved, and why. Without a database, no change can be saved until the app is
 * reloaded or the learner frees space on a full disk. Only the notice about the full disk is repeated.
 */
export function showNotSaved(error: unknown): void {
  const hasNoDatabase = error instanceof NoDatabaseError;
  const cause = hasNoDatabase ? error.cause : error;
  if (isOutOfSpace(cause)) showStorageNotice('full');
  else if (!hasNoDatabase) showStorageNotice('notSaved');
  else if (!hasShownNoDatabase) {
    hasShownNoDatabase = true;
    if (cause instanceof NewerDatabaseError) showStorageNotice('newerVersion', reload);
    else showStorageNotice('unavailable');
  }
}

/** Informs the learner that the records can't be read. Reloading the app repairs a damaged file. */
export function showNotRead(error: unknown): void {
  // The learner was already informed when the database failed to open.
  if (!(error instanceof NoDatabaseError)) showStorageNotice('notRead', reload);
}

let hasShownPartlyRead = false;

/** Informs the learner that some records can't be read. Shows this notice only once after each start of the app. */
export function showPartlyRead(): void {
  if (!hasShownPartlyRead) showStorageNotice('partlyRead');
  hasShownPartlyRead = true;
}

/** Returns the texts of a notice, and the label of its button if it has one. */
export function storageNoticeTexts(
  { kind }: StorageNotice,
  texts: AppLocalizations,
): { readonly title: string; readonly message: string; readonly action?: string } {
  switch (kind) {
    case 'openElsewhere':
      return {
        title: texts.storageOpenElsewhereTitle,
        message: texts.storageOpenElsewhere,
        action: texts.storageContinueHere,
      };
    case 'damaged':
      return {
        title: texts.storageDamagedTitle,
        message: texts.storageDamaged,
        action: texts.storageUnderstood,
      };
    case 'cleared':
      return {
        title: texts.storageClearedTitle,
        message: texts.storageCleared,
        action: texts.storageSaveAgain,
      };
    case 'gone':
      return {
        title: texts.storageGoneTitle,
        message: texts.storageGone,
        action: texts.storageUnderstood,
      };
    case 'newerVersion':
      return {
        title: texts.storageNotSavingTitle,
        message: texts.storageNewerVersion,
        action: texts.storageReload,
      };
    case 'unavailable':
      return { title: texts.storageNotSavingTitle, message: texts.storageUnavailable };
    case 'full':
      return { title: texts.storageFullTitle, message: texts.storageFull };
    case 'notSaved':
      return { title: texts.storageNotSavedTitle, message: texts.storageNotSaved };
    case 'notRead':
      return {
        title: texts.storageNotReadTitle,
        message: texts.storageNotRead,
        action: texts.storageReload,
      };
    case 'partlyRead':
      return { title: texts.storagePartlyReadTitle, message: texts.storagePartlyRead };
  }
}
