import { SoundEffect } from '../../audio/sound_effect';

const { score0, score25, score50, score75, score100, scoreMax } = SoundEffect;

/** Returns the sound for a score in percent. Scores of 0 and 100 have their own sounds, and so has each quarter. */
export function scoreSound(score: number): SoundEffect {
  if (score === 0) return score0;
  return [score25, score50, score75, score100, scoreMax][Math.floor(score / 25)] ?? scoreMax;
}
