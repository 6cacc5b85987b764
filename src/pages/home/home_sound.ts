import { GuitarPlayer } from '../../audio/guitar_player';
import { SoundEffectsPlayer } from '../../audio/sound_effects_player';
import { listenToLifecycle } from '../../platform/lifecycle';
import { pageStack } from '../../widgets/navigation/page_handle';
import type { StackEntry } from '../../widgets/navigation/page_stack';

/** A device that just woke needs a moment before it plays again. */
const SETTLE_MS = 500;

const openPages = (entries: readonly StackEntry[]) =>
  entries.filter(({ kind, status }) => kind !== 'dialog' && status === 'open').map(({ id }) => id);

/**
 * Notes that were asked for go with their page. While the app is away the sound output is given back, and when it
 * returns the quiz sounds get their engine.
 */
export function followLifecycle(): void {
  GuitarPlayer.prepare();
  pageStack.entries.listen((entries, before = []) => {
    const open = openPages(entries);
    if (openPages(before).some(id => !open.includes(id))) GuitarPlayer.dropPending();
  });
  listenToLifecycle({
    paused: () => GuitarPlayer.release(),
    resumed: () => setTimeout(() => SoundEffectsPlayer.resumeApp(), SETTLE_MS),
  });
}
