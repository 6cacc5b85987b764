/** Long horizontal diagrams of a scale on one string, on two strings or on all strings. */

import { type Box, box } from '../../blocks/block';
import { diagram } from '../../blocks/diagram_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { FretLists } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { FullScalePosition } from '../../theory/scales/scale_system_type';

const { a } = MusicNote;

interface Scale {
  intervals: ReadonlySet<ChordInterval>;
}

/** Functions that return the fret of a note on a string. The note is given in semitones above A: 2 for B. */
const stringFrets = {
  E: (semitones: number) => semitones + 5,
  A: (semitones: number) => (semitones >= 5 ? semitones : semitones + 12),
  G: (semitones: number) => semitones + 2,
  B: (semitones: number) => (semitones >= 4 ? semitones - 2 : semitones + 10),
};
const stringNames = ['E', 'A', 'D', 'G', 'B', 'e'];

/**
 * Returns a diagram of a scale on the given strings. `{ E: octave }` shows only the low E string, from the root to the
 * octave.
 */
export function alongStrings(
  { intervals }: Scale,
  strings: Partial<Record<keyof typeof stringFrets, ChordInterval | undefined>>,
): Box {
  const frets = stringNames.map(name => {
    if (!(name in strings)) return null;
    const string = name as keyof typeof stringFrets;
    const topNote = strings[string];
    // `realIndex` is the same for seconds and ninths, so that all notes are within one octave.
    const semitones = [...intervals].map(({ realIndex }) => realIndex);
    return [...semitones, ...(topNote ? [topNote.realIndexOctave] : [])].map(stringFrets[string]);
  });
  return strip(frets, intervals);
}

/** Diagram of a scale on all strings, starting at fret 5. */
export const wholeNeck = ({ intervals }: Scale, rootKey: MusicNote = a): Box => {
  const fifthLower = MusicNote.aboveA(rootKey.realIndex - 5);
  const frets = FullScalePosition.full.frets(intervals, fifthLower);
  return strip(frets?.map(string => string.map(fret => fret + 5)) ?? [], intervals, rootKey);
};

/** Diagram of a symmetric scale, with the same shape on every string. `lowest` has the frets on the low E string. */
export const perString = ({ intervals }: Scale, lowest: readonly number[]): Box => {
  const frets = [0, 1, 2, 3, 5, 6].map(higher => lowest.map(fret => fret + higher));
  return strip(frets, intervals, a, 11);
};

/** Long diagram that is always horizontal, even if the learner prefers vertical diagrams. */
const strip = (
  frets: FretLists,
  intervals: ReadonlySet<ChordInterval>,
  rootKey: MusicNote = a,
  length = 13,
): Box =>
  box(
    { size: 'medium', padding: 24 },
    diagram(frets, intervals, { rootKey, length, hint: DiagramHint.intervals, vertical: false }),
  );
