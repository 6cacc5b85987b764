import { SoundEffect } from '../../audio/sound_effect';

const { score0, score25, score50, score75, score100, scoreMax } = SoundEffect;

/** What a score sounds like: nothing, less than each quarter, and everything. */
export function scoreSound(score: number): SoundEffect {
  if (score === 0) return score0;
  return [score25, score50, score75, score100, scoreMax][Math.floor(score / 25)] ?? scoreMax;
}
