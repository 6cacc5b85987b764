import type { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import type { ChordVoicing, TypedChordVoicing } from '../../theory/chords/chord_voicing';

interface Wanted {
  type: SubChordType;
  /** Required inversion. If undefined, the voicing can have any inversion. */
  inversion?: ChordInversion;
  /** True to prefer voicings whose lowest note is on the same string as in the given chord, even at a distant fret. */
  sameBass?: boolean;
}

/**
 * Returns the voicing of a chord type that is nearest to `target` on the fretboard, so that learners can compare the
 * two chords. Returns `target` itself if it has the wanted type and inversion.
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
