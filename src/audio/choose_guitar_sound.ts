import type { GuitarSynthType } from '../backend/settings/guitar_synth_type';
import { LocalSettings } from '../backend/settings/local_settings';
import { reportError } from '../platform/error_reports';
import { LOG } from '../platform/logger';
import { GuitarPlayer } from './guitar_player';
import { previewChord } from './guitar_sounds';

/** Switches the player to a guitar sound and plays that sound's preview chord. */
export async function previewGuitarSound(
  type: GuitarSynthType,
  player = GuitarPlayer.instance,
): Promise<void> {
  try {
    const { cancelCount } = player;
    await player.setType(type);
    // While the guitar sound was loading, the learner may have chosen another sound or left the page.
    if (player.type === type && player.cancelCount === cancelCount) player.playChordBasic(previewChord(type));
  } catch (error) {
    LOG.severe('Error playing chord', error);
    reportError(error, 'Error playing chord');
  }
}

/** Saves the learner's choice of guitar sound and plays a preview, even if the sound was already selected. */
export function chooseGuitarSound(type: GuitarSynthType): void {
  if (type !== LocalSettings.guitarSynth.value) LocalSettings.guitarSynth.change(type);
  void previewGuitarSound(type);
}
