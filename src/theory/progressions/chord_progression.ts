import { randomInteger } from '../../utils/random';
import type { ProgressionElement } from './progression_element';

export class ChordProgression {
  /**
   * Differs between progressions and from one start of the app to the next, so that one seed gives each
   * progression voicings of its own. From 1 to 2³⁰ − 1.
   */
  readonly runNumber = 1 + randomInteger(2 ** 30 - 1);

  constructor(readonly elements: readonly ProgressionElement[]) {}
}
