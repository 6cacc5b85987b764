/**
 * Chooses the chord library's voicings for all CAGED positions. Prefers easy and typical voicings, but always chooses
 * the planned number of voicings. The best choice is found by integer programming, with a yes-or-no variable for each
 * possible voicing.
 */
import loadHighs from 'highs';
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import { ChordVoicingType } from '../../src/theory/chords/chord_voicing_type';
import { MusicNote } from '../../src/theory/notes/music_note';
import { type Candidate, keptVoicings } from './caged_candidates';
import { cagedTotals, countedTypes, repeatedDropVoicings, sharedVoicings } from './coverage';
import { repeatFinder } from './repeats';
import { diagramsOf } from './voicing_diagrams';
import { writeFrets } from './write_table';

/** Maximum difficulty of optional voicings in the chord library. Required voicings can be more difficult. */
const MAX_EXTRA_VOICING_COST = 8;

const shared = sharedVoicings.flatMap(({ voicings }) => voicings.map(({ frets }) => writeFrets(frets)));

/** Chooses the voicings to add to the chord library. Voicings that are already in the library stay there. */
export async function chooseVoicings(
  all: readonly Candidate[],
  library: readonly ChordVariant[],
): Promise<Candidate[]> {
  const isCaged = ({ voicingType }: ChordVariant) => voicingType === ChordVoicingType.caged;
  const repeats = repeatFinder(library.filter(chord => !isCaged(chord)));
  const kept = library.filter(isCaged).flatMap(keptVoicings);
  const taken = new Set(kept.map(({ frets }) => writeFrets(frets)).filter(frets => !shared.includes(frets)));
  const candidates = all.filter(
    candidate => repeats(candidate) !== 'forbidden' && !taken.has(writeFrets(candidate.frets)),
  );
  if (candidates.length === 0) return [];
  const costs = candidates.map(candidate => {
    const { voicings, isMaximum } = candidate.entry;
    const cost = candidate.cost + (repeats(candidate) === 'alike' ? 16 : 0);
    if (isMaximum) return cost - MAX_EXTRA_VOICING_COST;
    return voicings === 1 ? 2 * cost : cost;
  });
  const isDrop = (candidate: Candidate) => Number(repeats(candidate) === 'drop');
  const constraints = [
    ...entryConstraints(candidates),
    ...cagedTotals.flatMap(([, count, total]) =>
      totalConstraint(candidates, kept, ({ traits }) => count(traits), total),
    ),
    ...totalConstraint(candidates, kept, isDrop, repeatedDropVoicings),
    ...duplicateConstraints(candidates),
  ];
  const chosen = await solve(costs, constraints, fullerGroups(candidates));
  return candidates.filter((_, index) => chosen(index));
}

/**
 * Returns a constraint for the choice of voicings: a property, such as open strings, must occur exactly `total` times
 * in the chord library. `count` returns how often the property occurs in a voicing.
 */
function totalConstraint(
  candidates: readonly Candidate[],
  kept: readonly Candidate[],
  count: (candidate: Candidate) => number,
  total: number,
): string[] {
  const counted = (candidate: Candidate) => (countedTypes.has(candidate.entry.type) ? count(candidate) : 0);
  const terms = sum(candidates.map((candidate, index) => [counted(candidate), index]));
  return terms ? [`${terms} = ${kept.reduce((rest, candidate) => rest - counted(candidate), total)}`] : [];
}

function entryConstraints(candidates: readonly Candidate[]): string[] {
  const entries = groups(candidates, ({ entry }) => entry).flatMap(group => {
    const { voicings, isMaximum } = (candidates[group[0] as number] as Candidate).entry;
    // Limits how many voicings of a chord may have optional notes. Common grips are always allowed.
    const withOptionalNotes = group.filter(index => {
      const { traits, usualRank } = candidates[index] as Candidate;
      return traits.optional.length > 0 && usualRank === undefined;
    });
    return [
      `${countOf(group)} ${isMaximum ? '<=' : '='} ${voicings}`,
      ...(withOptionalNotes.length > 0
        ? [`${countOf(withOptionalNotes)} <= ${Math.max(1, voicings - 1)}`]
        : []),
    ];
  });
  const required = groups(candidates, ({ entry, required }) =>
    required === undefined ? undefined : `${entry.type} ${entry.position} ${entry.inversion} ${required}`,
  );
  return [...entries, ...required.map(group => `${countOf(group)} >= 1`)];
}

/**
 * Returns constraints that keep duplicate voicings out of the chord library. Only the voicings in `shared` may occur
 * twice.
 */
function duplicateConstraints(candidates: readonly Candidate[]): string[] {
  const diagrams = candidates.map(({ entry, frets }) => diagramsOf(entry.type, entry.inversion, frets));
  const equalDiagrams = MusicNote.chromatic.flatMap((_, key) => groups(diagrams, diagram => diagram[key]));
  const sameFrets = groups(candidates, ({ frets }) => writeFrets(frets));
  const constraints = [...equalDiagrams, ...sameFrets]
    .filter(group => group.length > 1)
    .map(group => {
      const isShared = group.some(index => shared.includes(writeFrets(candidates[index]?.frets ?? [])));
      return `${countOf(group)} <= ${isShared ? 2 : 1}`;
    });
  return [...new Set(constraints)];
}

/**
 * Chooses the best voicings for the chord library. The cost of a voicing is a penalty for difficult grips and poor
 * sound, and the sum of all costs must be as low as possible. Returns a function that checks whether a voicing was
 * chosen.
 */
async function solve(
  costs: readonly number[],
  constraints: readonly string[],
  /** Groups of similar voicings. Preferably, only one voicing of each group is chosen. */
  spareGroups: readonly number[][],
) {
  const spareConstraints = spareGroups.map((group, index) => `${countOf(group)} - y${index} <= 1`);
  const program = [
    `Minimize\n cost: ${sum(costs.map((cost, index) => [cost, index]))}`,
    ...spareGroups.map((_, index) => `+ 2 y${index}`),
    'Subject To',
    ...[...constraints, ...spareConstraints].map((constraint, index) => ` c${index}: ${constraint}`),
    'Binary',
    ...costs.map((_, index) => `x${index}`),
    'End',
  ].join('\n');
  const highs = await loadHighs();
  const { Status: status, Columns: columns } = highs.solve(program, { mip_rel_gap: 0.0002 });
  if (status !== 'Optimal') throw new Error(`Solving the integer program failed: ${status}`);
  return (index: number) => (columns[`x${index}`] as { Primal: number }).Primal > 0.5;
}

function sum(terms: readonly (readonly [coefficient: number, variable: number])[]): string {
  return terms
    .filter(([coefficient]) => coefficient !== 0)
    .map(([coefficient, variable]) => `+ ${coefficient.toFixed(2)} x${variable}`)
    .join('\n');
}

function countOf(variables: readonly number[]): string {
  return sum(variables.map(variable => [1, variable]));
}

/** Groups items by key, and returns the indices of the items in each group. Items without a key are omitted. */
function groups<T>(items: readonly T[], keyOf: (item: T) => unknown): number[][] {
  const found = new Map<unknown, number[]>();
  items.forEach((item, index) => {
    const key = keyOf(item);
    if (key === undefined) return;
    found.get(key)?.push(index) ?? found.set(key, [index]);
  });
  return [...found.values()];
}

/**
 * Groups each voicing with voicings that only omit some of its notes, such as "x 0 2 2 2 0" with "x 0 2 2 2 x".
 * Learners gain little from seeing both.
 */
function fullerGroups(candidates: readonly Candidate[]): number[][] {
  return groups(candidates, ({ entry }) => entry)
    .flatMap(entry =>
      entry.map(fuller => [
        fuller,
        ...entry.filter(index => index !== fuller && makesRedundant(candidates[fuller], candidates[index])),
      ]),
    )
    .filter(group => group.length > 1);
}

function makesRedundant(fuller: Candidate | undefined, thinner: Candidate | undefined): boolean {
  // Common grips stay in the library, even if another voicing contains all their notes.
  if (!fuller || !thinner || thinner.usualRank !== undefined) return false;
  return thinner.frets.every((fret, string) => fret === null || fret === fuller.frets[string]);
}
