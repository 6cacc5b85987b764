import type { FretLists } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { inLowestOctave } from './interval_voicing';

interface Place {
  string: number;
  fret: number;
}

interface Directions {
  rootOnTop: boolean;
  /** True if the interval can also be below the root. */
  downwards: boolean;
}

/**
 * Returns the notes that explain a wrong answer. For the answer "major third", these are the root and all major thirds
 * near the root. Returns undefined if the interval can't be played near the root.
 */
export function comparedInterval(
  interval: ChordInterval,
  shown: FretLists,
  { rootOnTop, downwards }: Directions,
): FretLists | undefined {
  // Moves the notes up by an octave (twelve frets), so that no fret becomes negative.
  const places = shown.flatMap((frets, string) =>
    (frets ?? []).map((fret): Place => ({ string, fret: fret + 12 })),
  );
  const ends = [places.at(0), places.at(-1)] as [Place, Place];
  const [root, other] = rootOnTop ? (ends.toReversed() as [Place, Place]) : ends;

  const fretOn = (string: number): number => {
    const lowest = root.fret - 6;
    const fret = lowest + modulo(interval.note(MusicNote.a).fret(string) - lowest, 12);
    // True if the note at `fret` is the root itself, not an octave of the root. This is only possible on the root's
    // string and on the next string.
    const isRoot = interval.realIndex === 0 && (string === root.string || string === root.string + 1);
    return isRoot ? fret + 12 : fret;
  };
  const isNear = ({ string, fret }: Place) =>
    Math.abs(fret - root.fret) < (root.fret === other.fret ? 5 : 6) &&
    Math.abs(fret - other.fret) < 6 &&
    Math.abs(string - other.string) < (root.string === other.string ? 3 : 2);
  const isAbove = ({ string, fret }: Place) =>
    string > root.string || (string === root.string && fret >= root.fret);

  const notes = shown
    .map((_, string): Place => ({ string, fret: fretOn(string) }))
    .filter(place => isNear(place) && (downwards || isAbove(place)));
  if (notes.length === 0) return undefined;
  const all = [...notes, root].sort((a, b) => a.fret - b.fret);
  const frets = shown.map((_, string) =>
    all.filter(place => place.string === string).map(({ fret }) => fret),
  );
  return inLowestOctave(frets.map(onString => (onString.length > 0 ? onString : null)));
}
