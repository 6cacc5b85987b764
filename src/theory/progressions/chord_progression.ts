import { randomInteger } from '../../utils/random';
import type { ProgressionElement } from './progression_element';

export class ChordProgression {
  /** Random number that makes progressions with the same seed use different random voicings. */
  readonly runNumber = 1 + randomInteger(2 ** 30 - 1);

  constructor(readonly elements: readonly ProgressionElement[]) {}
}
