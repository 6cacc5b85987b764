/**
 * Chooses the voicings of all CAGED entries together: the best ones that still match the planned totals of the
 * library. The choice is an integer program with a yes-or-no variable for each candidate.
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

/** Highest cost of an additional voicing in an entry that can have any number of voicings. */
const EXTRA_VOICING_VALUE = 8;

const shared = sharedVoicings.flatMap(({ voicings }) => voicings.map(({ frets }) => writeFrets(frets)));

/** Returns the chosen candidates. Voicings that are already in the library stay and count towards the totals. */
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
    const { voicings, isFree } = candidate.entry;
    const cost = candidate.cost + (repeats(candidate) === 'alike' ? 16 : 0);
    if (isFree) return cost - EXTRA_VOICING_VALUE;
    return voicings === 1 ? 2 * cost : cost;
  });
  const isDrop = (candidate: Candidate) => Number(repeats(candidate) === 'drop');
  const rules = [
    ...entryRules(candidates),
    ...cagedTotals.flatMap(([, count, total]) =>
      totalRule(candidates, kept, ({ traits }) => count(traits), total),
    ),
    ...totalRule(candidates, kept, isDrop, repeatedDropVoicings),
    ...sharingRules(candidates),
  ];
  const chosen = await solve(costs, rules, fullerGroups(candidates));
  return candidates.filter((_, index) => chosen(index));
}

/** Returns the rule that the new and existing voicings of the counted chord types add up to a total. */
function totalRule(
  candidates: readonly Candidate[],
  kept: readonly Candidate[],
  count: (candidate: Candidate) => number,
  total: number,
): string[] {
  const counted = (candidate: Candidate) => (countedTypes.has(candidate.entry.type) ? count(candidate) : 0);
  const terms = sum(candidates.map((candidate, index) => [counted(candidate), index]));
  return terms ? [`${terms} = ${kept.reduce((rest, candidate) => rest - counted(candidate), total)}`] : [];
}

function entryRules(candidates: readonly Candidate[]): string[] {
  const entries = groups(candidates, ({ entry }) => entry).flatMap(group => {
    const { voicings, isFree } = (candidates[group[0] as number] as Candidate).entry;
    // Ensures that an entry has at least one voicing without optional notes. Common grips may always have them.
    const withOptionalNotes = group.filter(index => {
      const { traits, usualRank } = candidates[index] as Candidate;
      return traits.optional.length > 0 && usualRank === undefined;
    });
    return [
      `${countOf(group)} ${isFree ? '<=' : '='} ${voicings}`,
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
 * Returns two kinds of rules: a chord never has two voicings with the same diagram, and two chords never have the
 * same frets.
 */
function sharingRules(candidates: readonly Candidate[]): string[] {
  const diagrams = candidates.map(({ entry, frets }) => diagramsOf(entry.type, entry.inversion, frets));
  const equalDiagrams = MusicNote.chromatic.flatMap((_, key) => groups(diagrams, diagram => diagram[key]));
  const sameFrets = groups(candidates, ({ frets }) => writeFrets(frets));
  const rules = [...equalDiagrams, ...sameFrets]
    .filter(group => group.length > 1)
    .map(group => {
      const isShared = group.some(index => shared.includes(writeFrets(candidates[index]?.frets ?? [])));
      return `${countOf(group)} <= ${isShared ? 2 : 1}`;
    });
  return [...new Set(rules)];
}

/**
 * Solves the integer program, and returns a function that tells whether a candidate is chosen. Each group in
 * `spareGroups` should have one chosen candidate at most; every further one costs extra.
 */
async function solve(costs: readonly number[], rules: readonly string[], spareGroups: readonly number[][]) {
  const spareRules = spareGroups.map((group, index) => `${countOf(group)} - y${index} <= 1`);
  const program = [
    `Minimize\n cost: ${sum(costs.map((cost, index) => [cost, index]))}`,
    ...spareGroups.map((_, index) => `+ 2 y${index}`),
    'Subject To',
    ...[...rules, ...spareRules].map((rule, index) => ` r${index}: ${rule}`),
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

/** Groups items by key and returns the indices of each group. Items without a key are omitted. */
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
 * Returns groups of a voicing and all voicings of the same entry that have only some of its notes. Showing them next
 * to each other teaches little, unless the smaller voicing is a common grip.
 */
function fullerGroups(candidates: readonly Candidate[]): number[][] {
  return groups(candidates, ({ entry }) => entry)
    .flatMap(entry =>
      entry.map(fuller => [
        fuller,
        ...entry.filter(index => index !== fuller && contains(candidates[fuller], candidates[index])),
      ]),
    )
    .filter(group => group.length > 1);
}

function contains(fuller: Candidate | undefined, thinner: Candidate | undefined): boolean {
  if (!fuller || !thinner || thinner.usualRank !== undefined) return false;
  return thinner.frets.every((fret, string) => fret === null || fret === fuller.frets[string]);
}
