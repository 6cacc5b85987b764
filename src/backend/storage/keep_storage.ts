/** Makes sure, once there is something to lose, that the browser keeps it or the learner knows that it may not. */
import { LOG } from '../../platform/logger';
import { askForPersistence } from '../../platform/storage_persistence';
import { LocalSettings } from '../settings/local_settings';
import { tellStorage } from '../state/storage_notice';

const TOLD = 'storage.toldMayBeCleared';

let hasAsked = false;

/** Call it after a save of what the learner did. It asks once in a run, and tells the learner once for good. */
export async function askToKeepStorage(): Promise<void> {
  if (hasAsked) return;
  hasAsked = true;
  try {
    const isKept = await askForPersistence();
    const { preferences } = LocalSettings;
    if (isKept !== false || !preferences || preferences.get(TOLD)) return;
    tellStorage('mayBeCleared');
    preferences.set(TOLD, true);
  } catch (error) {
    LOG.warning('The browser can not be asked to keep what is saved', error);
  }
}
