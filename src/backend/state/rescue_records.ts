/**
 * A browser that runs out of space may clear everything that an app has saved, even while that is open. Its window
 * still holds the deleted files until it is closed, so all can be saved again.
 */
import { hasFiles } from '../../platform/database/database_files';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { LocalSettings } from '../settings/local_settings';
import type { AllRows } from '../storage/all_rows';
import { LocalStorage } from '../storage/local_storage';
import { storageNotice, tellStorage } from '../storage_notice';
import { openRecords } from './open_records';

/** The files go a moment after the settings' database is closed. */
const DELETION_TIME = 1000;

export function watchForClearing(): void {
  LocalSettings.onClosed = () => {
    setTimeout(async () => {
      if (await hasFiles()) return;
      // Now, since the deleted files end when another window goes on. One that has none waits here for its turn.
      const held = await LocalStorage.readAll().catch(() => undefined);
      if (!held || (await hasFiles())) return;
      rows = held;
      tellStorage('cleared', saveAgain);
    }, DELETION_TIME);
  };
}

/** What the browser has cleared. */
let rows: AllRows | undefined;

async function saveAgain(): Promise<void> {
  try {
    rows = (await LocalStorage.takeAll()) ?? rows;
    await openRecords({ takeOver: true, rows });
    rows = undefined;
    LocalSettings.preferences?.store();
    storageNotice.set(undefined);
  } catch (error) {
    LOG.severe('Failed to save everything again', error);
    reportError(error, 'Failed to save everything again');
    storageNotice.set({ kind: 'cleared', action: saveAgain });
  }
}
