/**
 * Picks the voicings of all CAGED entries together: the best there are that keep every promise of the library as a
 * whole. That is an integer program with a yes or no for each candidate.
 */
import loadHighs from 'highs';
import type { ChordVariant } from '../../src/theory/chords/chord_variant';
import type { Candidate } from './caged_candidates';
import { cagedTotals, repeatedDropVoicings } from './coverage';
import { firmFrets } from './traits';
import { writeFrets } from './write_table';

export async function chooseVoicings(
  all: readonly Candidate[],
  regular: readonly ChordVariant[],
): Promise<Candidate[]> {
  const repeats = repeatFinder(regular);
  const candidates = all.filter(candidate => repeats(candidate) !== 'other');
  const costs = candidates.map(({ cost, entry }) => cost * (entry.voicings === 1 ? 2 : 1));
  const drops = candidates.flatMap((candidate, index) => (repeats(candidate) ? [index] : []));
  const rules = [
    ...entryRules(candidates),
    ...cagedTotals.map(
      ([, count, total]) =>
        `${sum(candidates.map(({ traits }, index) => [count(traits), index]))} = ${total}`,
    ),
    `${countOf(drops)} = ${repeatedDropVoicings}`,
    ...sharingRules(candidates),
  ];
  const chosen = await solve(costs, rules, fullerGroups(candidates));
  return candidates.filter((_, index) => chosen(index));
}

function entryRules(candidates: readonly Candidate[]): string[] {
  const required = candidates.flatMap(({ isRequired }, index) => (isRequired ? [index] : []));
  const entries = groups(candidates, ({ entry }) => entry).flatMap(group => {
    const voicings = candidates[group[0] as number]?.entry.voicings ?? 0;
    const withOptionalNotes = group.filter(index => candidates[index]?.traits.optional.length);
    return [
      `${countOf(group)} = ${voicings}`,
      // The first voicing should be one that is always drawn whole.
      ...(withOptionalNotes.length > 0
        ? [`${countOf(withOptionalNotes)} <= ${Math.max(1, voicings - 1)}`]
        : []),
    ];
  });
  return [`${countOf(required)} = ${required.length}`, ...entries];
}

/** The same grip stands once in an entry, and the same frets stand in one entry only, unless they must in two. */
function sharingRules(candidates: readonly Candidate[]): string[] {
  const sameGrips = groups(candidates, gripKey).map(group => [group, 1] as const);
  const sameFrets = groups(candidates, ({ frets }) => writeFrets(frets)).map(group => {
    const required = group.filter(index => candidates[index]?.isRequired).length;
    return [group, Math.max(1, required)] as const;
  });
  return [...sameGrips, ...sameFrets]
    .filter(([group]) => group.length > 1)
    .map(([group, most]) => `${countOf(group)} <= ${most}`);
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
  const { Status: status, Columns: columns } = highs.solve(program, { mip_rel_gap: 0.001 });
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

/** The indices of the items that share a key. */
function groups<T>(items: readonly T[], keyOf: (item: T) => unknown): number[][] {
  const found = new Map<unknown, number[]>();
  items.forEach((item, index) => {
    const key = keyOf(item);
    found.get(key)?.push(index) ?? found.set(key, [index]);
  });
  return [...found.values()];
}

/** Each voicing with those of its entry that only have fewer strings: side by side they teach little. */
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
  return thinner?.frets.every((fret, string) => fret === null || fret === fuller?.frets[string]) ?? false;
}

/** The same grip within an entry, whether or not twelve frets higher and whatever may be left out. */
function gripKey({ entry, frets }: Candidate): string {
  const firm = firmFrets(frets);
  const isHigh = firm.every(fret => fret === null || fret >= 12);
  const grip = firm.map(fret => (fret !== null && isHigh ? fret - 12 : fret));
  return `${entry.type} ${entry.position} ${entry.inversion} ${writeFrets(grip)}`;
}

/** Tells a drop voicing of the same chord, which may stand here as well, from any other regular voicing. */
function repeatFinder(regular: readonly ChordVariant[]) {
  const known = new Map<string, string>();
  for (const { voicingType, subChordType, inversion, voicings } of regular) {
    const isDrop = voicingType.memberName.startsWith('drop');
    for (const { frets } of voicings)
      known.set(writeFrets(frets), isDrop ? `${subChordType} ${inversion}` : 'other');
  }
  return ({ entry, frets }: Candidate): 'drop' | 'other' | undefined => {
    const chord = known.get(writeFrets(frets));
    return chord === undefined ? undefined : chord === `${entry.type} ${entry.inversion}` ? 'drop' : 'other';
  };
}
