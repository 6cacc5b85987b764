/*
 * Turns a two-note shape into a phrase that tells how many strings and frets to move from the
 * root.
 */
import type { Text } from '../../blocks/text_blocks';
import type { FretLists } from '../../theory/neck/frets';
import { stringFretToMidi } from '../../theory/neck/midi_keys';

const openA = stringFretToMidi(1, 0);

/** Describes the distance from the root A to the second note of an interval: "2 strings up, 1 fret down". */
export function distance(shape: FretLists): Text {
  // Notes are ordered by string, starting with the lowest.
  const notes = shape.flatMap((frets, string) => (frets ?? []).map(fret => ({ string, fret })));
  const [lowest, highest] = [notes.at(0), notes.at(-1)];
  if (!lowest || !highest) throw new RangeError('The shape has no notes');
  // The remainder accepts an A in any octave.
  const isRoot = ({ string, fret }: typeof lowest) => (stringFretToMidi(string, fret) - openA) % 12 === 0;
  // Without an A in front, the last note is taken as the root: '10 x x x 10 x' gives 0 - 4 = -4
  // strings.
  const [root, other] = isRoot(lowest) ? [lowest, highest] : [highest, lowest];
  const strings = other.string - root.string;
  const frets = other.fret - root.fret;
  if (strings < 0)
    return t =>
      frets < 0
        ? t.lessonIntervalStringDownFretDown(-strings, -frets)
        : t.lessonIntervalStringDownFretUp(-strings, frets);
  // Also covers two notes on one string, where strings is 0.
  return t =>
    frets < 0
      ? t.lessonIntervalStringUpFretDown(strings, -frets)
      : t.lessonIntervalStringUpFretUp(strings, frets);
}
