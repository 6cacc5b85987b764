import { GuitarPlayer } from '../../audio/guitar_player';
import { SoundEffectsPlayer } from '../../audio/sound_effects_player';
import { listenToLifecycle } from '../../platform/lifecycle';
import { pageStack } from '../../widgets/navigation/page_handle';
import type { StackEntry } from '../../widgets/navigation/page_stack';

/** Time that a device needs after waking up before it can play sounds, in milliseconds. */
const WAKE_UP_MS = 500;

const openPages = (entries: readonly StackEntry[]) =>
  entries.filter(({ kind, status }) => kind !== 'dialog' && status === 'open').map(({ id }) => id);

/**
 * Loads the guitar sounds, then controls the sound while the app is running. When a page closes, cancels notes that
 * haven't started. While the app is hidden, releases the audio device. When the app is visible again, prepares the
 * sounds of quizzes.
 */
export function followLifecycle(): void {
  GuitarPlayer.prepare();
  pageStack.entries.listen((entries, before = []) => {
    const open = openPages(entries);
    if (openPages(before).some(id => !open.includes(id))) GuitarPlayer.cancelPendingNotes();
  });
  listenToLifecycle({
    paused: () => GuitarPlayer.release(),
    resumed: () => setTimeout(() => SoundEffectsPlayer.resumeApp(), WAKE_UP_MS),
  });
}
