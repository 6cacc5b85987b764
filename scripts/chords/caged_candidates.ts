/** The voicings that could stand in a CAGED entry of the library, with what speaks against each. */
import { CAGEDChordVoicing } from '../../src/enums/chord_voicing_type';
import { MusicNote } from '../../src/enums/music_note';
import type { ChordVariant } from '../../src/types/chord_variant';
import type { VoicingFret } from '../../src/types/chord_voicing';
import { type CagedEntry, sharedVoicings } from './coverage';
import { effortOf } from './hand';
import { harshnessOf } from './sound';
import { taughtShapes } from './taught_shapes';
import { sounds, type Traits, traitsOf } from './traits';
import { writeFrets } from './write_table';

type Frets = readonly VoicingFret[];

export interface Candidate {
  entry: CagedEntry;
  frets: Frets;
  traits: Traits;
  /** How far it is from an easy grip that sounds well; 0 for the taught shapes. */
  cost: number;
  isRequired: boolean;
}

interface Shape {
  /** The root's places as string and fret, that of the root position first. */
  roots: readonly (readonly [number, number])[];
  /** Where the lowest fret may lie. */
  lowest: readonly number[];
  /** The frets that are the shape's own. */
  box: readonly [number, number];
}

const { cPosition, aPosition, gPosition, ePosition, dPosition } = CAGEDChordVoicing;

// biome-ignore format: a table reads best one row a line
const shapes = new Map<CAGEDChordVoicing, Shape>([
  [cPosition, { roots: [[1, 12], [4, 10]], lowest: [7, 8, 9, 10, 11], box: [8, 12] }],
  [aPosition, { roots: [[1, 0], [1, 12], [3, 2], [3, 14]], lowest: [0, 1, 2, 10, 11, 12, 13], box: [11, 15] }],
  [gPosition, { roots: [[0, 5], [3, 2], [5, 5]], lowest: [1, 2, 3, 4, 5], box: [1, 5] }],
  [ePosition, { roots: [[0, 5], [2, 7], [5, 5]], lowest: [2, 3, 4, 5, 6, 7], box: [4, 8] }],
  [dPosition, { roots: [[2, 7], [4, 10]], lowest: [5, 6, 7, 8], box: [6, 10] }],
]);

const highestFret = 15;
const strings = [0, 1, 2, 3, 4, 5];

/** What the entry must have, and of every sort of voicing the best ones. */
export function candidatesFor(entry: CagedEntry): Candidate[] {
  const taught = voicingsIn(taughtShapes, entry);
  const shared = voicingsIn(sharedVoicings, entry);
  const sorts = new Map<string, number>();
  const others = allFor(entry)
    .sort((a, b) => a.cost - b.cost)
    .filter(({ frets, traits }) => {
      if (taught.some(it => writeFrets(it) === writeFrets(frets))) return false;
      if (shared.some(it => writeFrets(it) === writeFrets(frets))) return true;
      const { optional, strings, hasOpenStrings, missing } = traits;
      const sort = String(optional.length > 0 ? optional : [strings, hasOpenStrings, missing]);
      const rank = sorts.get(sort) ?? 0;
      sorts.set(sort, rank + 1);
      return rank <= entry.voicings;
    })
    .map(it => ({ ...it, isRequired: shared.some(frets => writeFrets(frets) === writeFrets(it.frets)) }));
  return [
    ...taught.map(frets => ({
      entry,
      frets,
      traits: traitsOf(entry.type, frets),
      cost: 0,
      isRequired: true,
    })),
    ...others,
  ];
}

function voicingsIn(chords: readonly ChordVariant[], { type, position, inversion }: CagedEntry): Frets[] {
  return chords
    .filter(it => it.subChordType === type && it.position === position && it.inversion === inversion)
    .flatMap(({ voicings }) => voicings.map(({ frets }) => frets));
}

function allFor(entry: CagedEntry): Omit<Candidate, 'isRequired'>[] {
  const shape = shapes.get(entry.position) as Shape;
  return shape.lowest.flatMap(lowest =>
    combinations(notesWithin(entry, lowest, lowest + 4))
      .filter(frets => Math.min(...soundingFrets(frets)) === lowest)
      .filter(frets => shape.roots.some(([string, fret]) => frets[string] === fret) && hasBass(entry, frets))
      .flatMap(frets => [frets, ...withOptionalNotes(entry, frets, lowest)])
      .map(frets => ({
        entry,
        frets,
        traits: traitsOf(entry.type, frets),
        cost: costOf(entry, shape, frets),
      }))
      .filter(({ cost }) => cost < 30),
  );
}

/** The chord's notes on each string. */
function notesWithin({ type }: CagedEntry, from: number, to: number): number[][] {
  return strings.map(string =>
    [...type.intervals]
      .map(interval => interval.note(MusicNote.a).fret(string))
      .flatMap(fret => [fret, fret + 12])
      .filter(fret => fret >= from && fret <= Math.min(to, highestFret)),
  );
}

/** One note or none of each string, at most one string between others muted. */
function combinations(notes: readonly (readonly number[])[]): Frets[] {
  return notes
    .reduce<Frets[]>((all, frets) => all.flatMap(rest => [null, ...frets].map(fret => [...rest, fret])), [[]])
    .filter(frets => soundingFrets(frets).length >= 3 && gaps(frets) <= 1);
}

/** The shape with one or two notes more that may be left out. */
function withOptionalNotes(entry: CagedEntry, frets: Frets, lowest: number): Frets[] {
  const notes = notesWithin(entry, Math.max(1, lowest - 2), lowest + 4);
  const withOneAbove = (shape: Frets, from: number): (readonly [Frets, number])[] =>
    strings
      .filter(string => string >= from && shape[string] === null)
      .flatMap(string => (notes[string] ?? []).map(fret => [shape.with(string, -fret), string + 1] as const));
  const one = withOneAbove(frets, 0);
  const two = one.flatMap(([shape, from]) => withOneAbove(shape, from));
  return [...one, ...two].map(([shape]) => shape).filter(shape => hasBass(entry, shape) && gaps(shape) <= 1);
}

function costOf(entry: CagedEntry, shape: Shape, frets: Frets): number {
  const firm = frets.map(fret => (fret !== null && fret < 0 ? null : fret));
  const outside = soundingFrets(firm).reduce((sum, fret) => sum + distance(fret, shape.box), 0);
  const [string, fret] = shape.roots[0] as readonly [number, number];
  const isDisplaced = entry.inversion.index === 0 && (frets[string] ?? -1) % 12 !== fret % 12;
  const effort = effortOf(stopped(firm));
  // One grip to avoid is worse than several that take some practice.
  const strain = 0.8 * Math.max(0, effort - 5) ** 1.5;
  const cost = effort + strain + 0.4 * outside + (isDisplaced ? 1.5 : 0);
  const harshness = harshnessOf(entry.type, firm);
  return frets.some(isOptional)
    ? cost + Math.min(harshness, 12) + optionalCost(entry, frets, firm)
    : cost + harshness;
}

/** A note is worth leaving out where the whole grip needs open strings; in the keys that have them it is drawn. */
function optionalCost(entry: CagedEntry, frets: Frets, firm: Frets): number {
  const whole = frets.map(fret => fret && Math.abs(fret));
  if (effortOf(stopped(whole)) < 8) return Number.POSITIVE_INFINITY;
  const lowest = Math.min(...soundingFrets(whole));
  const nuts = [lowest, Math.min(...soundingFrets(firm))];
  const openEffort = Math.max(...nuts.map(nut => effortOf(movedDown(whole, nut))));
  const fretted = frets.filter(fret => isOptional(fret) && fret !== -lowest).length;
  return 0.4 * openEffort + 0.5 * harshnessOf(entry.type, whole) + 1.5 * fretted;
}

function isOptional(fret: VoicingFret): fret is number {
  return fret !== null && fret < 0;
}

function soundingFrets(frets: Frets): number[] {
  return frets.filter(fret => fret !== null);
}

/** The grip as it is in most keys, without open strings. */
function stopped(frets: Frets): Frets {
  return frets.includes(0) ? movedDown(frets, -1) : frets;
}

/** Notes below the nut are dropped. */
function movedDown(frets: Frets, by: number): Frets {
  return frets.map(fret => (fret === null || fret < by ? null : fret - by));
}

/** The muted strings between sounding ones. */
function gaps(frets: Frets): number {
  const isSounding = (fret: VoicingFret) => fret !== null;
  return frets
    .slice(frets.findIndex(isSounding), frets.findLastIndex(isSounding))
    .filter(fret => fret === null).length;
}

/** Whether the lowest note, and the lowest that is always played, is the inversion's. */
function hasBass({ type, inversion }: CagedEntry, frets: Frets): boolean {
  const bass = [...type.intervals][inversion.index];
  const lowest = [
    frets.findIndex(fret => fret !== null),
    frets.findIndex(fret => fret !== null && fret >= 0),
  ];
  return lowest.every(string => string < 4 && bass && sounds(bass, string, frets[string] ?? null));
}

function distance(fret: number, [from, to]: readonly [number, number]): number {
  // The low end of the neck is also the box above the twelfth fret.
  const inBox = to > highestFret - 1 && fret < 6 ? fret + 12 : fret;
  return Math.max(0, from - inBox, inBox - to);
}
