/** Asks the browser not to delete the app's data when space runs low. If the browser refuses, informs the learner. */
import { atom } from 'nanostores';
import { LOG } from '../../platform/logger';
import { askForPersistence, markSaved } from '../../platform/storage_persistence';
import { LocalSettings } from '../settings/local_settings';

let hasAsked = false;

/** True while the app still has to inform the learner that the browser may delete the saved data. */
export const mayBeCleared = atom(false);

/**
 * Asks the browser to keep the saved data, once in each run of the app. Call this after saving something that the
 * learner has done.
 */
export async function askToKeepStorage(): Promise<void> {
  if (hasAsked) return;
  hasAsked = true;
  markSaved();
  try {
    const isKept = await askForPersistence();
    mayBeCleared.set(isKept === false && !LocalSettings.toldMayBeCleared.value);
  } catch (error) {
    LOG.warning('Failed to ask the browser for persistent storage', error);
  }
}

/**
 * Call this when the learner has been informed that the browser may delete saved data. The notice isn't shown again on
 * this device.
 */
export function toldMayBeCleared(): void {
  mayBeCleared.set(false);
  LocalSettings.toldMayBeCleared.change(true);
}
