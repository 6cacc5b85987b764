/** Opens the records when the app starts, and hands them over when the learner goes on in another window. */
import type { Database } from '../../platform/database/database';
import { openDatabase } from '../../platform/database/database_browser';
import { NoDatabaseError, OpenElsewhereError } from '../../platform/database/database_errors';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackendClient } from '../client/backend_client';
import { LocalSettings } from '../settings/local_settings';
import type { AllRows } from '../storage/all_rows';
import { LocalStorage } from '../storage/local_storage';
import { storageNotice, tellNotSaved, tellStorage } from '../storage_notice';

interface OpenOptions {
  /** Whether another window that has the database is to hand it over. */
  readonly takeOver?: boolean;
  /** What a new database begins with. */
  readonly rows?: AllRows;
}

/**
 * Opens the database of this device. Whatever prevents it, the learner is told and the app can go on without;
 * that another window has it open is no error.
 */
export async function openRecords({ takeOver = false, rows }: OpenOptions = {}): Promise<void> {
  try {
    await LocalStorage.init(() => open(takeOver), rows);
  } catch (error) {
    if (error instanceof OpenElsewhereError) return;
    tellNotSaved(new NoDatabaseError(error));
    throw error;
  }
}

async function open(takeOver: boolean): Promise<Database> {
  try {
    return await openDatabase('tavolen.db', {
      takeOver,
      async onTakenOver() {
        await LocalStorage.release();
        pause();
      },
    });
  } catch (error) {
    if (error instanceof OpenElsewhereError) pause();
    throw error;
  } finally {
    if (takeOver) storageNotice.set(undefined);
  }
}

/** Leaves everything to the window that has the database. */
function pause(): void {
  LocalSettings.release();
  tellStorage('openElsewhere', continueHere);
}

let continuing: Promise<void> | undefined;

/** Takes over what the other window has, when that is done with it. */
function continueHere(): Promise<void> {
  continuing ??= takeOver().finally(() => {
    continuing = undefined;
  });
  return continuing;
}

async function takeOver(): Promise<void> {
  const before = signIn();
  try {
    await openRecords({ takeOver: true }).finally(() => LocalSettings.loadSettings());
  } catch (error) {
    LOG.severe('Failed to continue in this window', error);
    reportError(error, 'Failed to continue in this window');
  }
  // Who signed in or out in the other window did it here too: the start page restores the client that was chosen.
  if (signIn() === before) BackendClient.instance.manualRefresh();
  else BackendClient.instance.value = undefined;
}

const signIn = () => `${LocalSettings.backend.value} ${LocalSettings.pocketbaseAuth.value}`;
