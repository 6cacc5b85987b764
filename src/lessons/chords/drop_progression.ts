import { chord, type DiagramRow, row } from '../../blocks/diagram_blocks';
import type { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { drop2Voicings, drop3Voicings } from '../../theory/chords/taught_voicings';
import { highestFretOf, lowestFretOf, shiftKey } from '../../theory/neck/frets';
import type { MusicNote } from '../../theory/notes/music_note';
import { ProgressionElementFunction } from '../../theory/progressions/progression_element_function';

const { maj7 } = MajorChordType;
const { min7 } = MinorChordType;
const { one, two, three, four, five, six, seven } = ProgressionElementFunction;

/** Chord of a progression, with its name, scale degree and type: ['iv', four, min7]. */
type Degree = readonly [name: string, degree: ProgressionElementFunction, type: SubChordType];

export const oneFour: readonly Degree[] = [
  ['I', one, maj7],
  ['IV', four, maj7],
];

export const oneFourInMinor: readonly Degree[] = [
  ['i', one, min7],
  ['iv', four, min7],
];

export const sixTwoFiveOne: readonly Degree[] = [
  ['vi', six, min7],
  ['ii', two, min7],
  ['V', five, DominantChordType.dom7],
  ['I', one, maj7],
];

export const oneFourSevenThree: readonly Degree[] = [
  ['I', one, maj7],
  ['IV', four, maj7],
  ['viiø', seven, AlteredChordType.min7Flat5],
  ['iii', three, min7],
];

interface Place {
  drop: 2 | 3;
  key: MusicNote;
  /** String on which the lowest note of each chord is played. */
  string?: 'E' | 'A';
}

/**
 * Diagrams of a chord progression in drop voicings. All diagrams show the same frets, so that learners see how little
 * the fingers move between the chords.
 */
export function dropProgression(
  degrees: readonly Degree[],
  inversions: readonly [ChordInversion, ChordInversion],
  { drop, key, string = 'E' }: Place,
): DiagramRow {
  const voicings = drop === 2 ? drop2Voicings : drop3Voicings;
  const chords = degrees.map(([name, degree, type], index) => {
    const rootKey = degree.note(key);
    const shape = voicings(type, inversions[index % 2])[string] ?? [];
    return { name, type, rootKey, frets: shiftKey(shape, rootKey) };
  });
  const startFret = Math.min(...chords.map(({ frets }) => lowestFretOf(frets)));
  const endFret = Math.max(...chords.map(({ frets }) => highestFretOf(frets)));
  const length = Math.max(6, endFret - startFret + 2);
  return row(
    chords.map(({ name, type, rootKey, frets }) =>
      chord(type, frets, { rootKey, legend: name, startFret, length, fretNumbers: false }),
    ),
    { forceLTR: true },
  );
}
