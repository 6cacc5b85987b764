/** Chord voicings from which quizzes choose their questions, in the key of A. */

import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import {
  cagedVoicings,
  closedShellVoicings,
  drop2Voicings,
  drop3Voicings,
  spreadShellVoicings,
  type TaughtVoicings,
  triadVoicings,
} from '../../theory/chords/taught_voicings';
import { to1D } from '../../theory/neck/frets';

const { root, first, second, third } = ChordInversion;

/**
 * Returns the voicings of a chord at some positions. `places` has a letter for each position: "CAG" for three CAGED
 * shapes. Positions without a voicing are skipped.
 */
function typed(
  type: SubChordType,
  inversion: ChordInversion,
  voicings: TaughtVoicings,
  places: string,
): TypedChordVoicing[] {
  return [...places].flatMap(place => {
    const shape = voicings[place as keyof TaughtVoicings];
    return shape ? [new TypedChordVoicing(type, inversion, ...to1D(shape))] : [];
  });
}

/** Returns the CAGED shapes of some chord types. `positions` selects the shapes: "AE" for the A and E shapes. */
export const quizCAGEDVoicings = (types: readonly SubChordType[], positions = 'CAGED') =>
  types.flatMap(type => typed(type, root, cagedVoicings(type), positions));

export const quizCAGEDInversionsVoicings = () =>
  [MajorChordType.maj, MinorChordType.min].flatMap(type =>
    [root, first, second].flatMap(inversion =>
      typed(type, inversion, cagedVoicings(type, inversion), 'CAGED'),
    ),
  );

export const quizShellVoicings = () =>
  [MajorChordType.maj7, MinorChordType.min7, DominantChordType.dom7].flatMap(type =>
    [...'EADG'].flatMap(string => [
      ...typed(type, root, closedShellVoicings(type), string),
      ...typed(type, root, spreadShellVoicings(type), string),
    ]),
  );

export const quizTriadVoicings = (types: readonly SubChordType[]) =>
  types.flatMap(type =>
    [root, first, second].flatMap(inversion =>
      typed(type, inversion, triadVoicings(type, inversion), 'EADG'),
    ),
  );

export const quizDropVoicings = (types: readonly SubChordType[], drop: 2 | 3) =>
  types.flatMap(type =>
    [root, first, second, third].flatMap(inversion =>
      typed(type, inversion, (drop === 2 ? drop2Voicings : drop3Voicings)(type, inversion), 'EAD'),
    ),
  );
