import { useEffect } from 'react';
import type { SoundEffect } from '../../audio/sound_effect';
import { SoundEffectsPlayer } from '../../audio/sound_effects_player';
import { LocalSettings } from '../../backend/settings/local_settings';

/** While one quiz takes another's place there are two pages, and the sounds are still needed when the first goes. */
let users = 0;

/** Has the quiz sounds at hand as long as the component is there. */
export function useQuizSounds(): void {
  useEffect(() => {
    users++;
    void SoundEffectsPlayer.loadQuizEffects();
    return () => {
      users--;
      if (users === 0) void SoundEffectsPlayer.disposeQuizEffects();
    };
  }, []);
}

/** Silent when the learner wants it so. */
export function playQuizSound(effect: SoundEffect): void {
  if (LocalSettings.quizSoundEffects.value) SoundEffectsPlayer.play(effect);
}
