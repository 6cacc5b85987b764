/**
 * Computes the frets of scales and arpeggios from their intervals and key: as a CAGED box, with three notes per
 * string, over one or two octaves, or on the whole neck. Strings without notes are empty lists.
 */

import { Enumeration, enumerate } from '../../utils/enumeration';
import { modulo } from '../../utils/modulo';
import { setsIntersect } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { bString, highestFretOf, lowestFretOf, strings } from './frets';

type Intervals = ReadonlySet<ChordInterval>;

const gString = 3;

const ascending = (a: number, b: number) => a - b;

/** Boxes of the CAGED system: five regions of the neck that are five frets wide. */
export class CAGEDPosition extends Enumeration {
  static readonly c = new CAGEDPosition(9, '♭2 ♭3 ♭5 ♭6 ♭7 ♭9 ♭13');
  static readonly a = new CAGEDPosition(12, '♭2 ♭5 ♭9', '3');
  static readonly g = new CAGEDPosition(14, '♭2 ♭3 ♭9');
  static readonly e = new CAGEDPosition(5, '♭5', '3');
  static readonly d = new CAGEDPosition(7, '♭5 ♭6 ♭13', '3');
  static readonly values = enumerate('CAGEDPosition', CAGEDPosition);

  /** Intervals that move the CAGED box up by one fret if a scale or chord contains one of them. */
  readonly shiftIntervals: Intervals;
  /** If a scale or chord contains one of these intervals, its CAGED box always starts at the usual fret. */
  readonly cancelIntervals: Intervals | undefined;

  private constructor(
    /** First fret of the CAGED box in the key of A. For some scales and chords, the box starts one fret higher. */
    readonly baseStartFret: number,
    shiftFormula: string,
    cancelFormula?: string,
  ) {
    super();
    this.shiftIntervals = ChordInterval.formula(shiftFormula);
    this.cancelIntervals = cancelFormula === undefined ? undefined : ChordInterval.formula(cancelFormula);
  }

  /** Returns the first fret of this position for a scale or chord in the key of A. */
  startFret(intervals: Intervals): number {
    const shifts = setsIntersect(intervals, this.shiftIntervals);
    const stays = this.cancelIntervals !== undefined && setsIntersect(intervals, this.cancelIntervals);
    return shifts && !stays ? this.baseStartFret + 1 : this.baseStartFret;
  }
}

export const NotesGenerator = {
  /** Returns the frets of a scale or arpeggio inside a CAGED box, which is five frets wide. */
  generateCAGED(box: CAGEDPosition, intervals: Intervals, key: MusicNote): number[][] {
    const lowest = modulo(box.startFret(intervals) - 1 + key.realIndex, 12);
    const notes = notesOf(intervals, key);
    const shape = strings.map(string => {
      // On the G string, omits the fifth fret of the box, because its note is also on the B string.
      const highest = string === gString ? lowest + 3 : lowest + 4;
      const within = (fret: number) => lowest <= fret && fret <= highest;
      return notes.map(note => note.fret(string)).filter(fret => within(fret) || within(fret + 12));
    });
    return acrossTwelfthFret(shape, 6).map(frets => frets.sort(ascending));
  },

  /**
   * Returns the frets of a scale with three notes on every string. `position` is the first note: 0 for the root, 1
   * for the second note of the scale.
   */
  generate3NPS(position: number, intervals: Intervals, key: MusicNote): number[][] {
    const notes = notesOf(intervals, key);
    const noteAt = (place: number) => notes[place % notes.length] as MusicNote;
    const shape = strings.map(string =>
      [0, 1, 2].map(place => noteAt(3 * string + place + position).fret(string)),
    );
    return acrossTwelfthFret(shape, 5);
  },

  /**
   * Returns the frets of one or two octaves of a scale, starting at a root on `startString`. Notes that don't fit on
   * the six strings are omitted.
   */
  generateOctavesScale(
    startString: number,
    intervals: Intervals,
    key: MusicNote,
    oneOctave: boolean,
  ): number[][] {
    const steps = octaveSteps(intervals, oneOctave);
    return walkUp(startString, key, steps, { wide: !oneOctave }).shape;
  },

  /**
   * Returns the frets of one or two octaves of an arpeggio, starting at a root on `startString`. Returns undefined if
   * the arpeggio doesn't fit on the six strings, or if one octave is too short for an interval such as a ninth.
   */
  generateOctavesArpeggio(
    startString: number,
    intervals: Intervals,
    key: MusicNote,
    oneOctave: boolean,
  ): number[][] | undefined {
    const isExtended = ChordInterval.areExtended(intervals);
    if (isExtended && oneOctave) return undefined;
    const steps = isExtended
      ? Array.from(intervals, interval => interval.realIndexOctave).sort(ascending)
      : octaveSteps(intervals, oneOctave);
    const { shape, isComplete } = walkUp(startString, key, steps, { wide: !isExtended && !oneOctave });
    return isComplete ? shape : undefined;
  },

  /** Returns the frets of a scale or arpeggio on the whole neck, up to the twelfth fret. */
  generateFull(intervals: Intervals, key: MusicNote): number[][] {
    const notes = notesOf(intervals, key);
    return strings.map(string => {
      const frets = notes.map(note => note.fret(string)).sort(ascending);
      return frets.includes(0) ? [...frets, 12] : frets;
    });
  },
};

function notesOf(intervals: Intervals, key: MusicNote): MusicNote[] {
  return Array.from(intervals, interval => interval.note(key));
}

/** Moves the low frets up an octave if a shape crosses the twelfth fret: the frets 11 0 2 become 11 12 14. */
function acrossTwelfthFret(shape: number[][], highestLowFret: number): number[][] {
  if (highestFretOf(shape) - lowestFretOf(shape) <= 6) return shape;
  return shape.map(string => string.map(fret => (fret <= highestLowFret ? fret + 12 : fret)));
}

/**
 * Returns the distance in semitones from the root to each note of one or two octaves. The root at the end is
 * included: 0 4 7 12 for one octave of a major chord.
 */
function octaveSteps(intervals: Intervals, oneOctave: boolean): number[] {
  const octave = Array.from(intervals, interval => interval.realIndex);
  const steps = oneOctave ? [...octave, 12] : [...octave, ...octave.map(step => step + 12), 24];
  return steps.sort(ascending);
}

/**
 * Places notes on the neck in ascending order, starting at the root on `startString`. `steps` are the distances of the
 * notes from this root, in semitones.
 */
function walkUp(
  startString: number,
  key: MusicNote,
  steps: readonly number[],
  { wide }: { wide: boolean },
): { shape: number[][]; isComplete: boolean } {
  const rootFret = key.fret(startString);
  /** Returns the highest fret that the shape may use on a string. */
  const reach = (string: number) =>
    wide && startString !== 0 && string >= startString + 2 ? rootFret + 5 : rootFret + 3;

  const shape: number[][] = strings.map(() => []);
  let string = startString;
  /**
   * Fret at which the current string has the same pitch as the root on `startString`. Negative if the open string is
   * higher than this pitch.
   */
  let root = rootFret;
  for (const step of steps) {
    while (root + step > reach(string) && string < strings.length) {
      string++;
      root -= string === bString ? 4 : 5;
    }
    const frets = shape[string];
    if (!frets) return { shape: aboveNut(shape), isComplete: false };
    frets.push(root + step);
  }
  return { shape: aboveNut(shape), isComplete: true };
}

/** Moves a shape up an octave if some of its frets are negative. */
function aboveNut(shape: number[][]): number[][] {
  return lowestFretOf(shape) < 0 ? shape.map(string => string.map(fret => fret + 12)) : shape;
}
