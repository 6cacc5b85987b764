/** Makes sure, once there is something to lose, that the browser keeps it or the learner knows that it may not. */
import { atom } from 'nanostores';
import { LOG } from '../../platform/logger';
import { askForPersistence, markSaved } from '../../platform/storage_persistence';
import { LocalSettings } from '../settings/local_settings';

let hasAsked = false;

/** Whether the learner is still to be told that the browser may clear what is saved. There is no hurry. */
export const mayBeCleared = atom(false);

/** Call it after a save of what the learner did. It asks the browser once in a run. */
export async function askToKeepStorage(): Promise<void> {
  if (hasAsked) return;
  hasAsked = true;
  markSaved();
  try {
    const isKept = await askForPersistence();
    mayBeCleared.set(isKept === false && !LocalSettings.toldMayBeCleared.value);
  } catch (error) {
    LOG.warning('The browser can not be asked to keep what is saved', error);
  }
}

/** Call it when the learner was told, which happens once for good. */
export function toldMayBeCleared(): void {
  mayBeCleared.set(false);
  LocalSettings.toldMayBeCleared.value = true;
}
