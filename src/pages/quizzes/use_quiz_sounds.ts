import { useEffect } from 'react';
import type { SoundEffect } from '../../audio/sound_effect';
import { SoundEffectsPlayer } from '../../audio/sound_effects_player';
import { LocalSettings } from '../../backend/settings/local_settings';

/** Number of open quiz pages. For a short time, two pages are open when a quiz replaces another quiz. */
let openQuizzes = 0;

/** Keeps the sound effects of quizzes loaded while the component is mounted. */
export function useQuizSounds(): void {
  useEffect(() => {
    openQuizzes++;
    void SoundEffectsPlayer.loadQuizEffects();
    return () => {
      openQuizzes--;
      if (openQuizzes === 0) void SoundEffectsPlayer.disposeQuizEffects();
    };
  }, []);
}

/** Plays a sound effect, unless the learner has turned off the quiz sounds. */
export function playQuizSound(effect: SoundEffect): void {
  if (LocalSettings.quizSoundEffects.value) SoundEffectsPlayer.play(effect);
}
