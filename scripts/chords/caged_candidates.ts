/** Finds and rates the voicings that an entry of the chord library could contain at a CAGED position. */

import type { NamedChordType } from '../../src/theory/chords/chord_type';
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { CAGEDChordVoicing } from '../../src/theory/chords/chord_voicing_type';
import { taughtShapes } from '../../src/theory/chords/taught_shapes';
import type { ChordFrets } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { type CagedShape, cagedShapes } from './caged_shapes';
import { costOf, withoutOpenStrings } from './cost';
import { type CagedEntry, requiredVoicings, sharedVoicings } from './coverage';
import { effortOf } from './hand';
import { firmFrets, soundingFrets, sounds, type Traits, traitsOf, wholeFrets } from './traits';
import { usualRankOf } from './usual_grips';
import { writeFrets } from './write_table';

export interface Candidate {
  entry: CagedEntry;
  frets: ChordFrets;
  traits: Traits;
  cost: number;
  /** Index in the list of required voicings. Undefined if the voicing isn't required. */
  required: number | undefined;
  /** Index in the table of common grips. Undefined if the voicing isn't a common grip. */
  usualRank: number | undefined;
}

const highestFret = 15;
const strings = [0, 1, 2, 3, 4, 5];

/**
 * Returns good voicings of a chord at a CAGED position, for the chord library to choose from. Contains all shapes that
 * the library must have, and the best voicings of each kind, for example with open strings.
 */
export function candidatesFor(entry: CagedEntry): Candidate[] {
  const shapes = voicingsIn([...taughtShapes, ...requiredVoicings, ...sharedVoicings], entry);
  const sorts = new Map<string, number>();
  return allFor(entry)
    .map(frets => assess(entry, frets, shapes))
    .filter(({ cost }) => cost < 40)
    .sort((a, b) => a.cost - b.cost)
    .filter(({ traits, required, usualRank }) => {
      const { optional, added, strings, hasOpenStrings, missing } = traits;
      const sort = [
        required,
        usualRank,
        ...(optional.length > 0 ? [added, optional] : [strings, hasOpenStrings, missing]),
      ].join();
      const rank = sorts.get(sort) ?? 0;
      sorts.set(sort, rank + 1);
      return rank <= entry.voicings;
    });
}

/** Rates the existing voicings of a library entry by the same rules as new candidates. */
export function keptVoicings({ subChordType, position, inversion, voicings }: ChordVariant): Candidate[] {
  const entry = {
    type: subChordType as NamedChordType,
    position: position as CAGEDChordVoicing,
    inversion,
    voicings: voicings.length,
  };
  return voicings.map(({ frets }) => assess(entry, frets));
}

function assess(entry: CagedEntry, frets: ChordFrets, shapes: readonly string[] = []): Candidate {
  const usualRank = usualRankOf(entry, frets);
  return {
    entry,
    frets,
    traits: traitsOf(entry.type, frets),
    cost: costOf(entry, frets, usualRank),
    required: requiredShape(shapes, frets, usualRank !== undefined),
    usualRank,
  };
}

function voicingsIn(chords: readonly ChordVariant[], { type, position, inversion }: CagedEntry): string[] {
  return chords
    .filter(it => it.subChordType === type && it.position === position && it.inversion === inversion)
    .flatMap(({ voicings }) => voicings.map(({ frets }) => writeFrets(frets)));
}

/** Returns the index of the shape that has the same frets as the voicing, or undefined if there is no such shape. */
function requiredShape(shapes: readonly string[], frets: ChordFrets, isUsual: boolean): number | undefined {
  const whole = wholeFrets(frets);
  const forms = [frets];
  // For a common grip, also searches for the same shape without the optional notes.
  if (isUsual) forms.push(firmFrets(frets));
  // Some shapes have more notes than the hand can play at once. Voicings of these shapes have optional notes, so the
  // comparison must include the optional notes.
  if (effortOf(withoutOpenStrings(whole)) === Number.POSITIVE_INFINITY) forms.push(whole);
  const written = forms.map(writeFrets);
  const shape = shapes.findIndex(shape => written.includes(shape));
  return shape < 0 ? undefined : shape;
}

function allFor(entry: CagedEntry): ChordFrets[] {
  const shape = cagedShapes.get(entry.position) as CagedShape;
  return shape.lowest.flatMap(lowest =>
    combinations(notesWithin(entry, lowest, lowest + 4))
      .filter(frets => Math.min(...soundingFrets(frets)) === lowest)
      .filter(frets => shape.roots.some(([string, fret]) => frets[string] === fret) && hasBass(entry, frets))
      .flatMap(frets => [frets, ...withOptionalNotes(entry, frets, lowest)]),
  );
}

/** Returns the frets on each string that play a tone of the chord, from the fret `from` to the fret `to`. */
function notesWithin({ type }: CagedEntry, from: number, to: number): number[][] {
  return strings.map(string =>
    [...type.intervals]
      .map(interval => interval.note(MusicNote.a).fret(string))
      .flatMap(fret => [fret, fret + 12])
      .filter(fret => fret >= from && fret <= Math.min(to, highestFret)),
  );
}

/**
 * Returns all combinations of at least three notes on different strings, with at most one muted string between them.
 */
function combinations(notes: readonly (readonly number[])[]): ChordFrets[] {
  return notes
    .reduce<ChordFrets[]>(
      (all, frets) => all.flatMap(rest => [null, ...frets].map(fret => [...rest, fret])),
      [[]],
    )
    .filter(frets => soundingFrets(frets).length >= 3 && countInnerMuted(frets) <= 1);
}

/** Returns all voicings that add one or two optional notes to a shape. */
function withOptionalNotes(entry: CagedEntry, frets: ChordFrets, lowest: number): ChordFrets[] {
  const notes = notesWithin(entry, Math.max(1, lowest - 2), lowest + 4);
  const withOneAbove = (shape: ChordFrets, from: number): (readonly [ChordFrets, number])[] =>
    strings
      .filter(string => string >= from && shape[string] === null)
      .flatMap(string => (notes[string] ?? []).map(fret => [shape.with(string, -fret), string + 1] as const));
  const one = withOneAbove(frets, 0);
  const two = one.flatMap(([shape, from]) => withOneAbove(shape, from));
  return [...one, ...two]
    .map(([shape]) => shape)
    .filter(
      shape =>
        countInnerMuted(shape) <= 1 &&
        [0, lowest - 1, lowest].every(nut => hasBass(entry, cutOffBelow(shape, nut))),
    );
}

/** Removes all notes below a fret, as if the nut were at that fret. */
function cutOffBelow(frets: ChordFrets, nut: number): ChordFrets {
  return frets.map(fret => (fret !== null && Math.abs(fret) < nut ? null : fret));
}

/** Number of muted strings between played strings. */
function countInnerMuted(frets: ChordFrets): number {
  const isSounding = (fret: number | null) => fret !== null;
  return frets
    .slice(frets.findIndex(isSounding), frets.findLastIndex(isSounding))
    .filter(fret => fret === null).length;
}

/** True if the voicing has the right bass note for the inversion, both with and without its optional notes. */
function hasBass({ type, inversion }: CagedEntry, frets: ChordFrets): boolean {
  const bass = [...type.intervals][inversion.index];
  const lowest = [
    frets.findIndex(fret => fret !== null),
    frets.findIndex(fret => fret !== null && fret >= 0),
  ];
  return lowest.every(string => string < 4 && bass && sounds(bass, string, frets[string] ?? null));
}
