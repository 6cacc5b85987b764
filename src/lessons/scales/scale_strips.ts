/** How scale lessons show a scale along the neck: on one or two strings, and on all. */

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

/** Where a note so many semitones above A is played on each string. */
const stringFrets = {
  E: (semitones: number) => semitones + 5,
  A: (semitones: number) => (semitones >= 5 ? semitones : semitones + 12),
  G: (semitones: number) => semitones + 2,
  B: (semitones: number) => (semitones >= 4 ? semitones - 2 : semitones + 10),
};
const stringNames = ['E', 'A', 'D', 'G', 'B', 'e'];

/** A scale along some strings, with one more interval on each than the scale has, or none. */
export function alongStrings(
  { intervals }: Scale,
  strings: Partial<Record<keyof typeof stringFrets, ChordInterval | undefined>>,
): Box {
  const frets = stringNames.map(name => {
    if (!(name in strings)) return null;
    const string = name as keyof typeof stringFrets;
    const further = strings[string];
    // A ninth of the scale lies where its second would: one octave is shown.
    const semitones = [...intervals].map(({ realIndex }) => realIndex);
    return [...semitones, ...(further ? [further.realIndexOctave] : [])].map(stringFrets[string]);
  });
  return strip(frets, intervals);
}

/** A scale on the whole neck from the fifth fret up. */
export const wholeNeck = ({ intervals }: Scale, rootKey: MusicNote = a): Box => {
  const fifthLower = MusicNote.aboveA(rootKey.realIndex - 5);
  const frets = FullScalePosition.full.frets(intervals, fifthLower);
  return strip(frets?.map(string => string.map(fret => fret + 5)) ?? [], intervals, rootKey);
};

/** A scale that has the same steps everywhere, with as many notes on each string: those of the lowest one are given. */
export const perString = ({ intervals }: Scale, lowest: readonly number[]): Box => {
  const frets = [0, 1, 2, 3, 5, 6].map(higher => lowest.map(fret => fret + higher));
  return strip(frets, intervals, a, 11);
};

/** A long neck. It lies flat however the learner likes diagrams. */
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
