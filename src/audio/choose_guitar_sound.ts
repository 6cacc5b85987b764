import type { GuitarSynthType } from '../backend/settings/guitar_synth_type';
import { LocalSettings } from '../backend/settings/local_settings';
import { settingsNotifier } from '../backend/state/notifiers';
import { reportError } from '../platform/error_reports';
import { LOG } from '../platform/logger';
import { GuitarPlayer } from './guitar_player';
import { previewChord } from './guitar_sounds';

/** Switches the guitar to a sound and plays the chord that shows it off. */
export async function previewGuitarSound(
  type: GuitarSynthType,
  player = GuitarPlayer.instance,
): Promise<void> {
  try {
    const { drops } = player;
    await player.setType(type);
    // While it loaded the learner may have chosen another one, which plays its own chord, or gone.
    if (player.type === type && player.drops === drops) player.playChordBasic(previewChord(type));
  } catch (error) {
    LOG.severe('Error playing chord', error);
    reportError(error, 'Error playing chord');
  }
}

/** Makes a sound the learner's and lets them hear it, also when it already is. */
export function chooseGuitarSound(type: GuitarSynthType): void {
  if (type !== LocalSettings.guitarSynth.value) settingsNotifier.change(LocalSettings.guitarSynth, type);
  void previewGuitarSound(type);
}
