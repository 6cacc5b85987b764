import { randomInteger } from '../../utils/random';
import type { ProgressionElement } from './progression_element';

export class ChordProgression {
  /** Random number for this progression. Without it, all progressions would get the same random voicings. */
  readonly runNumber = 1 + randomInteger(2 ** 30 - 1);

  constructor(readonly elements: readonly ProgressionElement[]) {}
}
