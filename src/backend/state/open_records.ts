/** Opens the database at the start of the app, and closes it when the learner continues in another window. */
import type { Database } from '../../platform/database/database';
import { openDatabase } from '../../platform/database/database_browser';
import { NoDatabaseError, OpenElsewhereError } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackendClient } from '../client/backend_client';
import { LocalSettings } from '../settings/local_settings';
import type { AllRows } from '../storage/all_rows';
import { LocalStorage } from '../storage/local_storage';
import { cancelOpenElsewhereNotice, showNotSaved, showStorageNotice } from '../storage_notice';

interface OpenOptions {
  /** True to open the database even if the app uses it in another window, which then loses access. */
  readonly takeOver?: boolean;
  /** Deleted rows to add to the database again. Afterwards, all settings are saved again too. */
  readonly rows?: AllRows;
}

/**
 * Opens the database of this device. If another window is using it, offers to continue in this window. After any other
 * error, informs the learner and throws. The app also works without a database.
 */
export async function openRecords({ takeOver = false, rows }: OpenOptions = {}): Promise<void> {
  const opening: Promise<unknown> = LocalStorage.init(() => open(takeOver, () => opening), rows).then(
    () => rows && LocalSettings.saveAgain(),
  );
  try {
    await opening;
  } catch (error) {
    if (error instanceof OpenElsewhereError) return;
    showNotSaved(new NoDatabaseError(error));
    throw error;
  }
}

/** Opens the database. Another window can take it over only after the promise from `ready` has settled. */
async function open(takeOver: boolean, ready: () => Promise<unknown>): Promise<Database> {
  try {
    const database = await openDatabase('tavolen.db', {
      takeOver,
      async onTakenOver() {
        await ready().catch(() => {});
        await LocalStorage.release();
        pause();
      },
    });
    cancelOpenElsewhereNotice();
    return database;
  } catch (error) {
    if (error instanceof OpenElsewhereError) pause();
    throw error;
  }
}

/** Stops saving in this window, because another window has taken over the database. */
function pause(): void {
  LocalSettings.release();
  showStorageNotice('openElsewhere', continueHere);
}

/** Lets this window use the database, after the app's other window has saved its changes and closed the database. */
async function continueHere(): Promise<void> {
  const before = signIn();
  try {
    await openRecords({ takeOver: true }).finally(() => LocalSettings.loadSettings());
  } catch (error) {
    LOG.severe('Failed to continue in this window', error);
    reportError(error, 'Failed to continue in this window');
  }
  if (signIn() === before) BackendClient.instance.manualRefresh();
  // The learner signed in or out in another window. Removing the client makes the app read the stored sign-in again.
  else BackendClient.instance.value = undefined;
}

const signIn = () => `${LocalSettings.backend.value} ${LocalSettings.pocketbaseAuth.value}`;
