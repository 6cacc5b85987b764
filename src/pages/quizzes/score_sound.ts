import { SoundEffect } from '../../audio/sound_effect';

const { score0, score25, score50, score75, score100, scoreMax } = SoundEffect;

/** Returns the sound for a score in percent. There are sounds for 0, for 100, and for each quarter between them. */
export function scoreSound(score: number): SoundEffect {
  if (score === 0) return score0;
  return [score25, score50, score75, score100, scoreMax][Math.floor(score / 25)] ?? scoreMax;
}
