import { GuitarPlayer } from '../audio/guitar_player';
import { listenToLifecycle } from '../platform/lifecycle';

/** Gives the sound output back while the app is away. */
export function followLifecycle(): void {
  GuitarPlayer.prepare();
  listenToLifecycle({ paused: () => GuitarPlayer.instance.release() });
}
