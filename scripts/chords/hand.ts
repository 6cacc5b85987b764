/** Estimates how hard a grip is for the left hand, by comparing all possible fingerings and using the easiest. */
import type { ChordFrets } from '../../src/theory/neck/frets';

/** Finger of the left hand that presses one string, or several strings as a barre. */
interface Finger {
  /** Number of the finger: 1 is the index finger, 4 the little finger. */
  number: number;
  fret: number;
  /** First string that the finger presses. */
  from: number;
  /** Last string that the finger presses. Differs from `from` only for a barre. */
  to: number;
}

interface Note {
  string: number;
  fret: number;
}

const efforts = new Map<string, number>();

/**
 * Returns the effort of a grip: about 2 for an open E major chord, 4 for an E major barre chord, more than 9 for
 * grips to avoid, and Infinity for impossible grips.
 */
export function effortOf(frets: ChordFrets): number {
  const key = frets.join();
  let effort = efforts.get(key);
  if (effort === undefined) {
    effort = Math.min(...gripsOf(frets).map(grip => gripEffort(grip, frets))) + muteEffort(frets);
    efforts.set(key, effort);
  }
  return effort;
}

/**
 * Returns all possible fingerings. A finger with a higher number is always at a higher fret, or on a higher string at
 * the same fret.
 */
function gripsOf(frets: ChordFrets): Finger[][] {
  const notes = frets
    .flatMap((fret, string): Note[] => (fret ? [{ string, fret }] : []))
    .sort((a, b) => a.fret - b.fret || a.string - b.string);
  const grips: Finger[][] = [];
  const place = (grip: Finger[], rest: readonly Note[]) => {
    const [first] = rest;
    if (!first) {
      grips.push(grip);
      return;
    }
    const sameFret = rest.filter(note => note.fret === first.fret);
    for (let number = (grip.at(-1)?.number ?? 0) + 1; number <= 4; number++) {
      sameFret.forEach((last, index) => {
        const finger = { number, fret: first.fret, from: first.string, to: last.string };
        if (index === 0 || canBarre(finger, frets)) place([...grip, finger], rest.slice(index + 1));
      });
    }
  };
  place([], notes);
  return grips;
}

/** Returns true if one finger can press these strings at the same time, as a barre. */
function canBarre({ number, fret, from, to }: Finger, frets: ChordFrets): boolean {
  const across = frets.slice(from, to + 1);
  // A finger that presses more than three strings also presses all strings above them, because its tip is at the lowest
  // string.
  const isLong = to - from > 2;
  if (isLong && frets.slice(to + 1).some(other => other !== null && other < fret)) return false;
  // Other fingers can press higher frets on the strings under a barre of the index finger.
  if (number === 1) return across.every(other => other === null || other >= fret);
  return !isLong && across.every(other => other === fret);
}

/**
 * Returns true if two fingers at the same fret have both other fingers between them, as in "x 1 2 3 1 0". No hand can
 * play this, unless the first note is on the low E string, where the thumb can press it.
 */
function isSplit([first, second, ...others]: readonly Finger[]): boolean {
  if (!first || !second || others.length < 2 || first.fret !== second.fret || first.to === 0) return false;
  return others.every(({ from, to }) => from > first.to && to < second.from);
}

function gripEffort(grip: readonly Finger[], frets: ChordFrets): number {
  if (isSplit(grip)) return Number.POSITIVE_INFINITY;
  const single = grip.reduce((sum, finger) => sum + fingerEffort(finger, frets), 0);
  const pairs = grip
    .slice(1)
    .reduce((sum, finger, index) => sum + pairEffort(grip[index] as Finger, finger), 0);
  return single + pairs + twistEffort(grip) + reachEffort(grip);
}

function fingerEffort({ number, fret, from, to }: Finger, frets: ChordFrets): number {
  const across = to - from;
  if (across === 0) return 0.5;
  if (number === 1) return 0.7 + 0.25 * across + muteUnderBarreEffort({ fret, from, to }, frets);
  // Pressing several strings with one finger is harder if the next string is played at a lower fret.
  const nextFret = frets[to + 1] ?? fret;
  return (number === 2 ? 1.2 : 0.6) + 0.8 * across + (nextFret < fret ? 3 : 0);
}

/** Returns the effort of muting strings under a barre. Another finger on the next string makes muting easier. */
function muteUnderBarreEffort({ fret, from, to }: Omit<Finger, 'number'>, frets: ChordFrets): number {
  const isTouched = (string: number) => [string - 1, string + 1].some(next => (frets[next] ?? 0) > fret);
  const muted = frets.flatMap((other, string) =>
    other === null && string > from && string < to ? [string] : [],
  );
  return muted.reduce((sum, string) => sum + (isTouched(string) ? 1.5 : 4), 0);
}

function pairEffort(lower: Finger, upper: Finger): number {
  const stretch = upper.fret - lower.fret - (upper.number - lower.number);
  const apart = Math.max(0, upper.from - lower.to, lower.from - upper.to);
  const farApart = 0.6 * Math.max(0, apart - 3);
  if (stretch <= 0) return farApart - 0.25 * stretch;
  if (stretch > 2) return Number.POSITIVE_INFINITY;
  return farApart + (lower.number === 1 ? 0.9 : 2) * stretch ** 2 + 0.25 * apart;
}

/**
 * Returns the effort of reaching across more than four frets. Without moving, a hand covers four frets, one with each
 * finger.
 */
function reachEffort(grip: readonly Finger[]): number {
  const [first, last] = [grip[0]?.fret ?? 0, grip.at(-1)?.fret ?? 0];
  return 2 * Math.max(0, last - first - 3);
}

/** Returns the extra effort of a grip in which the fingers alternate between low and high strings. */
function twistEffort(grip: readonly Finger[]): number {
  const steps = grip.slice(1).map((finger, index) => stepTo(finger, grip[index] as Finger));
  return steps.slice(1).reduce((sum, step, index) => {
    const before = steps[index] as number;
    return step * before < -1 ? sum + 0.7 * Math.min(Math.abs(step), Math.abs(before)) : sum;
  }, 0);
}

/**
 * Returns the number of strings between two fingers: positive if `finger` is on higher strings, negative if it is on
 * lower ones.
 */
function stepTo(finger: Finger, before: Finger): number {
  if (finger.from > before.to) return finger.from - before.to;
  return Math.min(0, finger.to - before.from);
}

/** Returns the effort of muting strings between played strings. A finger on the next string makes muting easier. */
function muteEffort(frets: ChordFrets): number {
  const first = frets.findIndex(fret => fret !== null);
  const last = frets.findLastIndex(fret => fret !== null);
  return frets.slice(first, last).reduce<number>((sum, fret, index) => {
    if (fret !== null) return sum;
    const string = first + index;
    return sum + (frets[string - 1] || frets[string + 1] ? 2.2 : 4.5);
  }, 0);
}
