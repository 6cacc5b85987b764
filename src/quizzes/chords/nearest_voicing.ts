import type { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import type { ChordVoicing, TypedChordVoicing } from '../../theory/chords/chord_voicing';

interface Wanted {
  type: SubChordType;
  /** Undefined for any inversion. */
  inversion?: ChordInversion;
  /** Prefers voicings whose bass note is on the same string, even if they are further away. */
  sameBass?: boolean;
}

/**
 * Finds a voicing of the wanted type and inversion to explain an answer next to `target`: the nearest one on the fretboard,
 * or `target` itself if it matches.
 */
export function nearestVoicing(
  voicings: readonly TypedChordVoicing[],
  target: TypedChordVoicing,
  { type, inversion, sameBass = true }: Wanted,
): TypedChordVoicing {
  const isWanted = (voicing: TypedChordVoicing) =>
    voicing.subChordType === type && (inversion === undefined || voicing.inversion === inversion);
  if (isWanted(target)) return target;
  const distance = (voicing: ChordVoicing) =>
    Math.abs(voicing.lowestFret - target.lowestFret) +
    (sameBass ? 12 * Math.abs(bassString(voicing) - bassString(target)) : 0);
  return voicings
    .filter(isWanted)
    .reduce((nearest, voicing) => (distance(voicing) < distance(nearest) ? voicing : nearest));
}

const bassString = ({ frets }: ChordVoicing) => frets.findIndex(fret => fret !== null);
