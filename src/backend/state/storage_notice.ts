/** What the learner must be told about saving on this device. The shell shows it; see `storageNoticeTexts`. */
import { atom } from 'nanostores';
import type { AppLocalizations } from '../../l10n/app_localizations';

export type StorageNoticeKind =
  /** Another window of this browser has the records open. */
  | 'openElsewhere'
  /** The records were written by a newer version of the app than this one. */
  | 'newerVersion'
  /** The browser offers no place to save, or refuses it. */
  | 'unavailable'
  /** The device is full: the last change isn't saved. */
  | 'full'
  /** The last change isn't saved, for another reason. */
  | 'notSaved'
  /** All is saved, but the browser may clear it when the device runs out of space. Told once. */
  | 'mayBeCleared';

export interface StorageNotice {
  readonly kind: StorageNoticeKind;
  /** Nothing can be used until the action is taken: a dialog without a way past it, not a passing message. */
  readonly blocking: boolean;
  /** What the notice's button does; without one, the notice can only be closed. */
  readonly action?: () => void | Promise<void>;
}

/** The notice to show, if any. Closing one sets it to `undefined`. */
export const storageNotice = atom<StorageNotice | undefined>();

/** Shows a notice, unless one that blocks is there. */
export function tellStorage(kind: StorageNoticeKind, action?: StorageNotice['action']): void {
  if (storageNotice.get()?.blocking) return;
  storageNotice.set({ kind, blocking: kind === 'openElsewhere', action });
}

/** Says that a write failed, and whether for lack of space: the browser has one word for it, SQLite another. */
export function tellNotSaved(error: unknown): void {
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  tellStorage(
    name === 'QuotaExceededError' || /SQLITE_FULL|disk is full/.test(message) ? 'full' : 'notSaved',
  );
}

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
    case 'newerVersion':
      return {
        title: texts.storageNotSavingTitle,
        message: texts.storageNewerVersion,
        action: texts.storageReload,
      };
    case 'unavailable':
      return { title: texts.storageNotSavingTitle, message: texts.storageUnavailable };
    case 'full':
      return { title: texts.storageNotSavedTitle, message: texts.storageFull };
    case 'notSaved':
      return { title: texts.storageNotSavedTitle, message: texts.storageNotSaved };
    case 'mayBeCleared':
      return { title: texts.storageMayBeClearedTitle, message: texts.storageMayBeCleared };
  }
}
