/** Rates chord voicings at CAGED positions: the harder or less typical a voicing is, the higher its cost. */
import type { ChordFrets } from '../../src/theory/neck/frets';
import { type CagedShape, cagedShapes } from './caged_shapes';
import type { CagedEntry } from './coverage';
import { effortOf } from './hand';
import { harshnessOf, isEssentialTone } from './sound';
import { firmFrets, missingTones, soundingFrets, wholeFrets } from './traits';

/**
 * Returns the cost of a voicing. Voicings that are easy, sound good and are typical of their CAGED shape cost the
 * least.
 */
export function costOf(entry: CagedEntry, frets: ChordFrets, usualRank?: number): number {
  const firm = firmFrets(frets);
  const effort = effortOf(withoutOpenStrings(firm));
  // The cost rises faster than the effort, because one very hard grip is worse than several slightly hard ones.
  const strain = Math.max(0, effort - 5) ** 1.5;
  const cost = effort + strain + harshnessOf(entry.type, firm);
  const isUsual = usualRank !== undefined;
  const optional = frets.some(isOptional) ? optionalCost(entry, frets, firm, isUsual) : 0;
  const misplaced = misplacement(entry, firm);
  // Prefers common grips, but only at their usual position. A lower cost means a better voicing.
  return cost + optional + (isUsual ? 2 * misplaced + usualRank / 100 - 25 : misplaced);
}

/** Returns a penalty for a voicing with notes outside its CAGED shape. */
function misplacement({ position, inversion }: CagedEntry, frets: ChordFrets): number {
  const { roots, box } = cagedShapes.get(position) as CagedShape;
  const outside = soundingFrets(frets).reduce((sum, fret) => sum + distance(fret, box), 0);
  const [string, fret] = roots[0] as readonly [number, number];
  const hasOtherRoot = inversion.index === 0 && (frets[string] ?? -1) % 12 !== fret % 12;
  return (outside > 0 ? 1 + outside : 0) + (hasOtherRoot ? 4 : 0);
}

/**
 * Returns the penalty for a voicing with optional notes, so that better voicings are chosen first. The penalty is
 * Infinity if the chord needs one of these notes, or if the voicing is easy to play with all its notes.
 */
function optionalCost(entry: CagedEntry, frets: ChordFrets, firm: ChordFrets, isUsual: boolean): number {
  const whole = wholeFrets(frets);
  const isWholePlayable = effortOf(withoutOpenStrings(whole)) < (isUsual ? 6 : 8);
  const isUnnamed = missingTones(entry.type, firm).some(tone => isEssentialTone(entry.type, tone));
  if (isWholePlayable || isUnnamed) return Number.POSITIVE_INFINITY;
  const lowest = Math.min(...soundingFrets(whole));
  const nuts = [lowest, Math.min(...soundingFrets(firm))];
  const openEffort = Math.max(...nuts.map(nut => effortOf(movedDown(whole, nut))));
  const fretted = frets.filter(fret => isOptional(fret) && fret !== -lowest).length;
  const inner = frets.filter(
    (fret, string) => isOptional(fret) && [frets.slice(0, string), frets.slice(string)].every(hasFirmNote),
  ).length;
  return 0.6 * openEffort + 0.5 * harshnessOf(entry.type, whole) + 1.5 * fretted + 2 * inner;
}

function hasFirmNote(frets: ChordFrets): boolean {
  return soundingFrets(frets).some(fret => fret >= 0);
}

function isOptional(fret: number | null): fret is number {
  return fret !== null && fret < 0;
}

/** Moves a grip with open strings up by one fret: "x 0 2 2 2 0" → "x 1 3 3 3 1". Other grips stay the same. */
export function withoutOpenStrings(frets: ChordFrets): ChordFrets {
  return frets.includes(0) ? movedDown(frets, -1) : frets;
}

/** Moves a grip down by a number of frets. Notes that would be below the nut are removed. */
function movedDown(frets: ChordFrets, by: number): ChordFrets {
  return frets.map(fret => (fret === null || fret < by ? null : fret - by));
}

function distance(fret: number, [from, to]: readonly [number, number]): number {
  // Moves notes near the nut up an octave, because the box of the A shape is at the 12th fret.
  const inBox = to === 15 && fret < 6 ? fret + 12 : fret;
  return Math.max(0, from - inBox, inBox - to);
}
