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
import { MusicNote } from '../../theory/notes/music_note';

const { maj7 } = MajorChordType;
const { min7 } = MinorChordType;

/** Chord of a progression, with its distance from the tonic in semitones: ['IV', 5, maj7]. */
type Degree = readonly [name: string, semitones: number, type: SubChordType];

export const oneFour: readonly Degree[] = [
  ['I', 0, maj7],
  ['IV', 5, maj7],
];

export const oneFourInMinor: readonly Degree[] = [
  ['i', 0, min7],
  ['iv', 5, min7],
];

export const sixTwoFiveOne: readonly Degree[] = [
  ['vi', 9, min7],
  ['ii', 2, min7],
  ['V', 7, DominantChordType.dom7],
  ['I', 0, maj7],
];

export const oneFourSevenThree: readonly Degree[] = [
  ['I', 0, maj7],
  ['IV', 5, maj7],
  ['viiø', 11, AlteredChordType.min7Flat5],
  ['iii', 4, min7],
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
  const chords = degrees.map(([name, semitones, type], index) => {
    const rootKey = MusicNote.aboveA(key.realIndex + semitones);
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
