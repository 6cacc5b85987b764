/**
 * Where the frets of scales and arpeggios come from: intervals above a key are laid out on the neck as a CAGED box,
 * three notes on a string, one octave or two, or the whole neck. No string of a shape is muted, but some are empty.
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

/** The five boxes of the CAGED system. */
export class CAGEDPosition extends Enumeration {
  static readonly c = new CAGEDPosition(9, '♭2 ♭3 ♭5 ♭6 ♭7 ♭9 ♭13');
  static readonly a = new CAGEDPosition(12, '♭2 ♭5 ♭9', '3');
  static readonly g = new CAGEDPosition(14, '♭2 ♭3 ♭9');
  static readonly e = new CAGEDPosition(5, '♭5', '3');
  static readonly d = new CAGEDPosition(7, '♭5 ♭6 ♭13', '3');
  static readonly values = enumerate('CAGEDPosition', CAGEDPosition);

  /** Intervals that move the box up a fret. */
  readonly shiftIntervals: Intervals;
  /** Intervals that keep it in its place nevertheless. */
  readonly cancelIntervals: Intervals | undefined;

  private constructor(
    /** Where the box starts in A. */
    readonly baseStartFret: number,
    shiftFormula: string,
    cancelFormula?: string,
  ) {
    super();
    this.shiftIntervals = ChordInterval.formula(shiftFormula);
    this.cancelIntervals = cancelFormula === undefined ? undefined : ChordInterval.formula(cancelFormula);
  }

  /** Where the box starts in A for these intervals. */
  startFret(intervals: Intervals): number {
    const shifts = setsIntersect(intervals, this.shiftIntervals);
    const stays = this.cancelIntervals !== undefined && setsIntersect(intervals, this.cancelIntervals);
    return shifts && !stays ? this.baseStartFret + 1 : this.baseStartFret;
  }
}

export const NotesGenerator = {
  /** The notes within the five frets of a CAGED box. */
  generateCAGED(box: CAGEDPosition, intervals: Intervals, key: MusicNote): number[][] {
    const lowest = modulo(box.startFret(intervals) - 1 + key.realIndex, 12);
    const notes = notesOf(intervals, key);
    const shape = strings.map(string => {
      // The top fret of the G string sounds like the bottom fret of the B string.
      const highest = string === gString ? lowest + 3 : lowest + 4;
      const within = (fret: number) => lowest <= fret && fret <= highest;
      return notes.map(note => note.fret(string)).filter(fret => within(fret) || within(fret + 12));
    });
    return acrossTwelfthFret(shape, 6).map(frets => frets.sort(ascending));
  },

  /** Three notes on every string, from the scale's note at `position` (0 the root) on the low E string. */
  generate3NPS(position: number, intervals: Intervals, key: MusicNote): number[][] {
    const notes = notesOf(intervals, key);
    const noteAt = (place: number) => notes[place % notes.length] as MusicNote;
    const shape = strings.map(string =>
      [0, 1, 2].map(place => noteAt(3 * string + place + position).fret(string)),
    );
    return acrossTwelfthFret(shape, 5);
  },

  /** The scale from a root on the start string up one octave or two, as far as the strings go. */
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
   * The chord's notes from a root on the start string up one octave or two, if the strings go that far. A chord
   * with a ninth or more spans two octaves by itself: it has no form within one.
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

  /** Every note up to the twelfth fret. */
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

/** Brings a shape together that lies on both sides of the twelfth fret: its low frets go up an octave. */
function acrossTwelfthFret(shape: number[][], highestLowFret: number): number[][] {
  if (highestFretOf(shape) - lowestFretOf(shape) <= 6) return shape;
  return shape.map(string => string.map(fret => (fret <= highestLowFret ? fret + 12 : fret)));
}

/** Semitones above the root of every note in one octave or two, the root on top included. */
function octaveSteps(intervals: Intervals, oneOctave: boolean): number[] {
  const octave = Array.from(intervals, interval => interval.realIndex);
  const steps = oneOctave ? [...octave, 12] : [...octave, ...octave.map(step => step + 12), 24];
  return steps.sort(ascending);
}

/**
 * Plays steps above the root one after the other, going to the next string where the hand reaches no further:
 * three frets above the root, or five on the higher strings of a wide shape.
 */
function walkUp(
  startString: number,
  key: MusicNote,
  steps: readonly number[],
  { wide }: { wide: boolean },
): { shape: number[][]; isComplete: boolean } {
  const rootFret = key.fret(startString);
  const reach = (string: number) =>
    wide && startString !== 0 && string >= startString + 2 ? rootFret + 5 : rootFret + 3;

  const shape: number[][] = strings.map(() => []);
  let string = startString;
  /** The fret of the root on the current string, below the nut or not. */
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

/** A shape that would need frets below the nut is played an octave higher. */
function aboveNut(shape: number[][]): number[][] {
  return lowestFretOf(shape) < 0 ? shape.map(string => string.map(fret => fret + 12)) : shape;
}
