import { randomInteger } from '../../utils/random';
import type { ProgressionElement } from './progression_element';

export class ChordProgression {
  /**
   * Random number that is different for each progression and each start of the app. Because of this number,
   * progressions with the same seed get different random voicings.
   */
  readonly runNumber = 1 + randomInteger(2 ** 30 - 1);

  constructor(readonly elements: readonly ProgressionElement[]) {}
}
