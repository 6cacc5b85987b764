import type { ChordInversion } from '../chords/chord_inversion';
import type { ProgressionElementDuration } from './progression_element_duration';
import type { ProgressionElementFunction } from './progression_element_function';
import type { ProgressionElementQuality } from './progression_element_quality';

/** One chord of a progression, whatever the key. */
export class ProgressionElement {
  /** The degree that the chord stands on. */
  readonly function: ProgressionElementFunction;

  constructor(
    degree: ProgressionElementFunction,
    readonly quality: ProgressionElementQuality,
    readonly inversion: ChordInversion,
    readonly duration: ProgressionElementDuration,
  ) {
    this.function = degree;
  }

  /** The numeral in the quality's case. The quality's symbol isn't part of it. */
  get str(): string {
    const { numeral } = this.function;
    return this.quality.numeralCase === 'lower' ? numeral.toLowerCase() : numeral;
  }
}
