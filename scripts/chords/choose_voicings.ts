/**
 * Picks the voicings of CAGED entries together: the best there are that keep every promise of the library as a whole.
 * That is an integer program with a yes or no for each candidate.
 */
import loadHighs from 'highs';
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import { ChordVoicingType } from '../../src/theory/chords/chord_voicing_type';
import { MusicNote } from '../../src/theory/notes/music_note';
import { type Candidate, keptVoicings } from './caged_candidates';
import { cagedTotals, countedTypes, repeatedDropVoicings, sharedVoicings } from './coverage';
import { looksOf } from './looks';
import { repeatFinder } from './repeats';
import { writeFrets } from './write_table';

/** What a voicing may cost that need not be there. */
const worth = 8;

const shared = sharedVoicings.flatMap(({ voicings }) => voicings.map(({ frets }) => writeFrets(frets)));

/** The library keeps the chords that it has. */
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
    if (isFree) return cost - worth;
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

/** What the voicings of the counted types add up to, those that the library keeps among them. */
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
    // The first voicing should be one that is always drawn whole, unless it is a grip that everyone knows.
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

/** No chord has two voicings that look alike in any key, and the same frets stand for one chord only. */
function sharingRules(candidates: readonly Candidate[]): string[] {
  const looks = candidates.map(({ entry, frets }) => looksOf(entry.type, entry.inversion, frets));
  const lookalikes = MusicNote.chromatic.flatMap((_, key) => groups(looks, look => look[key]));
  const sameFrets = groups(candidates, ({ frets }) => writeFrets(frets));
  const rules = [...lookalikes, ...sameFrets]
    .filter(group => group.length > 1)
    .map(group => {
      const isShared = group.some(index => shared.includes(writeFrets(candidates[index]?.frets ?? [])));
      return `${countOf(group)} <= ${isShared ? 2 : 1}`;
    });
  return [...new Set(rules)];
}

/** Tells of each variable whether it is chosen. More than one of a spare group costs extra. */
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
  if (status !== 'Optimal') throw new Error(`The voicings can't be chosen: ${status}`);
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

/** The indices of the items that share a key. Those without a key are in no group. */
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
 * Each voicing with those of its entry that only have fewer strings: side by side they teach little, unless everyone
 * knows the smaller one.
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
