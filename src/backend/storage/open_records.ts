/** Opens the records when the app starts, and hands them over when the learner goes on in another window. */
import { OpenElsewhereError, openDatabase } from '../../platform/database_browser';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackendClient } from '../client/backend_client';
import { LocalSettings } from '../settings/local_settings';
import { storageNotice, tellStorage } from '../state/storage_notice';
import { NewerDatabaseError } from './database_version';
import { LocalStorage } from './local_storage';

/**
 * Opens the database of this device. Whatever prevents it, the learner is told and the app can go on without;
 * that another window has it open is no error.
 */
export async function openRecords({ takeOver = false } = {}): Promise<void> {
  try {
    await LocalStorage.init(() =>
      openDatabase('tavolen.db', {
        takeOver,
        async onTakenOver() {
          await LocalStorage.release();
          tellStorage('openElsewhere', continueHere);
        },
      }),
    );
    if (takeOver) storageNotice.set(undefined);
  } catch (error) {
    storageNotice.set(undefined);
    if (error instanceof OpenElsewhereError) return tellStorage('openElsewhere', continueHere);
    if (error instanceof NewerDatabaseError) tellStorage('newerVersion', () => location.reload());
    else tellStorage('unavailable');
    throw error;
  }
}

let continuing: Promise<void> | undefined;

/** Takes the records over from the other window, with the settings that were changed there. */
function continueHere(): Promise<void> {
  continuing ??= takeOver().finally(() => {
    continuing = undefined;
  });
  return continuing;
}

async function takeOver(): Promise<void> {
  try {
    await openRecords({ takeOver: true });
    await LocalSettings.loadSettings();
  } catch (error) {
    LOG.severe('Failed to continue in this window', error);
    reportError(error, 'Failed to continue in this window');
  }
  BackendClient.instance.manualRefresh();
}
