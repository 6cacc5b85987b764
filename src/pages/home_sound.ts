import { GuitarPlayer } from '../audio/guitar_player';
import { SoundEffectsPlayer } from '../audio/sound_effects_player';
import { listenToLifecycle } from '../platform/lifecycle';

/** A device that just woke needs a moment before it plays again. */
const SETTLE_MS = 500;

/** Gives the sound output back while the app is away, and the quiz sounds their engine when it returns. */
export function followLifecycle(): void {
  GuitarPlayer.prepare();
  listenToLifecycle({
    paused: () => GuitarPlayer.instance.release(),
    resumed: () => setTimeout(() => SoundEffectsPlayer.resumeApp(), SETTLE_MS),
  });
}
