import type { FretLists } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { lowered } from './interval_voicing';

interface Place {
  string: number;
  fret: number;
}

interface Directions {
  rootOnTop: boolean;
  /** Whether the interval may lie below the root. */
  downwards: boolean;
}

/**
 * An interval to compare with another one that is shown on the neck in A: its note, wherever that lies near both of
 * the notes that are shown, beside the same root. Nothing when it lies near them nowhere.
 */
export function comparedInterval(
  interval: ChordInterval,
  shown: FretLists,
  { rootOnTop, downwards }: Directions,
): FretLists | undefined {
  // An octave higher, no note that is looked at lies below the nut.
  const places = shown.flatMap((frets, string) =>
    (frets ?? []).map((fret): Place => ({ string, fret: fret + 12 })),
  );
  const ends = [places.at(0), places.at(-1)] as [Place, Place];
  const [root, other] = rootOnTop ? (ends.toReversed() as [Place, Place]) : ends;

  const fretOn = (string: number): number => {
    const lowest = root.fret - 6;
    const fret = lowest + modulo(interval.note(MusicNote.a).fret(string) - lowest, 12);
    // Here the nearest octave would be the root itself.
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
  return lowered(frets.map(onString => (onString.length > 0 ? onString : null)));
}
