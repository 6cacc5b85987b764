import type { ChordInversion } from '../chords/chord_inversion';
import type { ProgressionElementDuration } from './progression_element_duration';
import type { ProgressionElementFunction } from './progression_element_function';
import type { ProgressionElementQuality } from './progression_element_quality';

/** Chord of a progression, independent of the key. */
export class ProgressionElement {
  /** Degree of the scale on which the chord is built, such as V. */
  readonly function: ProgressionElementFunction;

  constructor(
    degree: ProgressionElementFunction,
    readonly quality: ProgressionElementQuality,
    readonly inversion: ChordInversion,
    readonly duration: ProgressionElementDuration,
  ) {
    this.function = degree;
  }

  /** Roman numeral of the chord without symbols such as "7": "V" for a major chord, "ii" for a minor chord. */
  get str(): string {
    const { numeral } = this.function;
    return this.quality.numeralCase === 'lower' ? numeral.toLowerCase() : numeral;
  }
}
