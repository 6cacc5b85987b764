/** What the learner must be told about saving on this device. The shell shows it; see `storageNoticeTexts`. */
import { atom } from 'nanostores';
import type { AppLocalizations } from '../l10n/app_localizations';
import { isOutOfSpace, NewerDatabaseError, NoDatabaseError } from '../platform/database/database_errors';

export type StorageNoticeKind =
  /** Another window of this browser has the records open. */
  | 'openElsewhere'
  /** The browser has cleared everything, but this window still has the records. */
  | 'cleared'
  /** The browser has cleared everything while the app wasn't open. */
  | 'gone'
  /** The file of the records was damaged: what could be read was saved into a new one. */
  | 'damaged'
  /** The records were written by a newer version of the app than this one. */
  | 'newerVersion'
  /** The browser offers no place to save, or refuses it. */
  | 'unavailable'
  /** The device is full: the last change isn't saved. */
  | 'full'
  /** The last change isn't saved, for another reason. */
  | 'notSaved'
  /** The learner's records can't be read. */
  | 'notRead'
  /** One record, or some, can't be read; the others can. */
  | 'partlyRead';

export interface StorageNotice {
  readonly kind: StorageNoticeKind;
  /** What the notice's button does; without one, the notice can only be closed. */
  readonly action?: (() => void | Promise<void>) | undefined;
}

/** The notice to show, if any. Closing one sets it to `undefined`. */
export const storageNotice = atom<StorageNotice | undefined>();

/** Whether the notice is a dialog, which stays until the learner has answered it, and no passing message. */
export const isDialog = ({ kind }: StorageNotice): boolean => dialogs.includes(kind);
const dialogs: readonly StorageNoticeKind[] = ['openElsewhere', 'cleared', 'gone', 'damaged'];

/** Shows a notice, unless there is one that waits for an answer. */
export function tellStorage(kind: StorageNoticeKind, action?: StorageNotice['action']): void {
  const current = storageNotice.get();
  if (!current || !isDialog(current)) storageNotice.set({ kind, action });
}

let hasToldNoDatabase = false;

/** Says that a change isn't saved, or that none can be, and why. The latter holds until a reload: once is enough. */
export function tellNotSaved(error: unknown): void {
  const hasNoDatabase = error instanceof NoDatabaseError;
  if (hasNoDatabase && hasToldNoDatabase) return;
  hasToldNoDatabase ||= hasNoDatabase;
  const cause = hasNoDatabase ? error.cause : error;
  if (isOutOfSpace(cause)) tellStorage('full');
  else if (cause instanceof NewerDatabaseError) tellStorage('newerVersion', reload);
  else tellStorage(hasNoDatabase ? 'unavailable' : 'notSaved');
}

/** Says that the learner's records can't be read. A reload mends a damaged file. */
export function tellNotRead(error: unknown): void {
  // That there is no database was told when it didn't open.
  if (!(error instanceof NoDatabaseError)) tellStorage('notRead', reload);
}

let hasToldPartlyRead = false;

/** Says, once in a run, that some records are missing from a list because they can't be read. */
export function tellPartlyRead(): void {
  if (!hasToldPartlyRead) tellStorage('partlyRead');
  hasToldPartlyRead = true;
}

const reload = () => location.reload();

/** A notice in the learner's language, with its button's label when it has an action. */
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
