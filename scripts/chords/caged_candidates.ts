/** The voicings that could stand in a CAGED entry of the library, with what speaks against each. */

import type { NamedChordType } from '../../src/theory/chords/chord_type';
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { CAGEDChordVoicing } from '../../src/theory/chords/chord_voicing_type';
import { taughtShapes } from '../../src/theory/chords/taught_shapes';
import type { ChordFrets } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { type CagedShape, cagedShapes } from './caged_shapes';
import { costOf, stopped } from './cost';
import { type CagedEntry, sharedVoicings } from './coverage';
import { effortOf } from './hand';
import { firmFrets, soundingFrets, sounds, type Traits, traitsOf, wholeFrets } from './traits';
import { usualRankOf } from './usual_grips';
import { writeFrets } from './write_table';

export interface Candidate {
  entry: CagedEntry;
  frets: ChordFrets;
  traits: Traits;
  cost: number;
  /** Which of the shapes that the entry must have it is. */
  required: number | undefined;
  /** Where it stands among the grips that everyone knows. */
  usualRank: number | undefined;
}

const highestFret = 15;
const strings = [0, 1, 2, 3, 4, 5];

/** What the entry must have, and of every sort of voicing the best ones. */
export function candidatesFor(entry: CagedEntry): Candidate[] {
  const shapes = voicingsIn([...taughtShapes, ...sharedVoicings], entry);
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

/** The voicings that the library has of a chord at one place. */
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

/**
 * Which of the shapes that the entry must have a voicing is. A grip that everyone knows may add notes that only open
 * strings allow, and what asks for five fingers without them may leave one out.
 */
function requiredShape(shapes: readonly string[], frets: ChordFrets, isUsual: boolean): number | undefined {
  const whole = wholeFrets(frets);
  const forms = [frets];
  if (isUsual) forms.push(firmFrets(frets));
  if (effortOf(stopped(whole)) === Number.POSITIVE_INFINITY) forms.push(whole);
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
function combinations(notes: readonly (readonly number[])[]): ChordFrets[] {
  return notes
    .reduce<ChordFrets[]>(
      (all, frets) => all.flatMap(rest => [null, ...frets].map(fret => [...rest, fret])),
      [[]],
    )
    .filter(frets => soundingFrets(frets).length >= 3 && gaps(frets) <= 1);
}

/** The shape with one or two notes more that may be left out. */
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
      shape => gaps(shape) <= 1 && [0, lowest - 1, lowest].every(nut => hasBass(entry, above(shape, nut))),
    );
}

/** What is left where the nut cuts off the notes below a fret. */
function above(frets: ChordFrets, nut: number): ChordFrets {
  return frets.map(fret => (fret !== null && Math.abs(fret) < nut ? null : fret));
}

/** The muted strings between sounding ones. */
function gaps(frets: ChordFrets): number {
  const isSounding = (fret: number | null) => fret !== null;
  return frets
    .slice(frets.findIndex(isSounding), frets.findLastIndex(isSounding))
    .filter(fret => fret === null).length;
}

/** Whether the lowest note, and the lowest that is always played, is the inversion's. */
function hasBass({ type, inversion }: CagedEntry, frets: ChordFrets): boolean {
  const bass = [...type.intervals][inversion.index];
  const lowest = [
    frets.findIndex(fret => fret !== null),
    frets.findIndex(fret => fret !== null && fret >= 0),
  ];
  return lowest.every(string => string < 4 && bass && sounds(bass, string, frets[string] ?? null));
}
