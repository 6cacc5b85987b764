import type { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import type { ChordVoicing, TypedChordVoicing } from '../../theory/chords/chord_voicing';

interface Wanted {
  type: SubChordType;
  /** Any, when left out. */
  inversion?: ChordInversion;
  /** Whether the bass note should lie on the same string, which then matters most. */
  sameBass?: boolean;
}

/** The voicing to compare another one with: itself if it is of the wanted kind, else the one that lies nearest, in A. */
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
