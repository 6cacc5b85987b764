/** Voicings that lessons and quizzes use for each chord type, in the key of A. */

import { type FretLists, to2D } from '../neck/frets';
import { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';
import { ChordVoicingType } from './chord_voicing_type';
import { lessonShapes, taughtShapes } from './taught_shapes';

/** Voicings of a chord, by their CAGED shape or by the string of their lowest note. */
export type TaughtVoicings = Readonly<Partial<Record<'C' | 'A' | 'G' | 'E' | 'D', FretLists>>>;

const chords = [...taughtShapes, ...lessonShapes];

const voicings =
  (kind: ChordVoicingType, place = 0) =>
  (type: SubChordType, inversion: ChordInversion = ChordInversion.root): TaughtVoicings => {
    const taught = chords.filter(chord => chord.subChordType === type && chord.voicingType === kind);
    if (taught.length === 0) throw new RangeError('Invalid chord type');
    return Object.fromEntries(
      taught
        .filter(chord => chord.inversion === inversion && chord.voicings[place])
        .map(({ position, voicings }) => [
          position.memberName[0]?.toUpperCase(),
          to2D(voicings[place]?.frets ?? []),
        ]),
    );
  };

export const cagedVoicings = voicings(ChordVoicingType.caged);
export const triadVoicings = voicings(ChordVoicingType.triad);
export const closedShellVoicings = voicings(ChordVoicingType.shell);
export const spreadShellVoicings = voicings(ChordVoicingType.shell, 1);
export const drop2Voicings = voicings(ChordVoicingType.drop2);
export const drop3Voicings = voicings(ChordVoicingType.drop3);
