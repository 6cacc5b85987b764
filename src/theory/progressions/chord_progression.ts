import { randomInteger } from '../../utils/random';
import type { ProgressionElement } from './progression_element';

export class ChordProgression {
  /**
   * Random number that is different for each progression and each start of the app. Combined with a seed, this number
   * gives every progression its own random voicings.
   */
  readonly runNumber = 1 + randomInteger(2 ** 30 - 1);

  constructor(readonly elements: readonly ProgressionElement[]) {}
}
