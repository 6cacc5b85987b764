/**
 * Picks the voicings of all CAGED entries together: the best there are that keep every promise of the library as a
 * whole. That is an integer program with a yes or no for each candidate.
 */
import loadHighs from 'highs';
import type { ChordVariant } from '../../src/types/chord_variant';
import type { Candidate } from './caged_candidates';
import { cagedTotals, repeatedDropVoicings } from './coverage';
import { writeFrets } from './write_table';

type Terms = readonly (readonly [coefficient: number, variable: number])[];

export async function chooseVoicings(
  all: readonly Candidate[],
  regular: readonly ChordVariant[],
): Promise<Candidate[]> {
  const repeats = repeatFinder(regular);
  const candidates = all.filter(candidate => repeats(candidate) !== 'other');
  const rows: string[] = [];
  const require = (terms: Terms, relation: string) => {
    if (terms.length > 0) rows.push(`${sum(terms)} ${relation}`);
  };
  const each = (group: readonly number[]): Terms => group.map(index => [1, index]);

  for (const group of groups(candidates, ({ entry }) => entry)) {
    const { voicings } = (candidates[group[0] as number] as Candidate).entry;
    require(each(group), `= ${voicings}`);
    // The first voicing should be one that is always drawn whole.
    const withOptionalNotes = group.filter(index => candidates[index]?.traits.optional.length);
    require(each(withOptionalNotes), `<= ${Math.max(1, voicings - 1)}`);
  }
  for (const [, count, total] of cagedTotals) {
    require(candidates.flatMap(({ traits }, index) =>
      count(traits) ? [[count(traits), index]] : [],
    ), `= ${total}`);
  }
  const required = candidates.flatMap(({ isRequired }, index) => (isRequired ? [index] : []));
  require(each(required), `= ${required.length}`);
  const dropVoicings = candidates.flatMap((candidate, index) => (repeats(candidate) ? [index] : []));
  require(each(dropVoicings), `= ${repeatedDropVoicings}`);
  const gripKeys = new Map(candidates.map(candidate => [candidate, gripKey(candidate)]));
  for (const group of groups(candidates, candidate => gripKeys.get(candidate))) {
    if (group.length > 1) require(each(group), '<= 1');
  }
  for (const group of groups(candidates, ({ frets }) => writeFrets(frets))) {
    const required = group.filter(index => candidates[index]?.isRequired).length;
    if (group.length > 1) require(each(group), `<= ${Math.max(1, required)}`);
  }

  // A voicing beside one that only has more strings teaches little.
  const spare = fullerGroups(candidates);
  spare.forEach((group, index) => {
    rows.push(`${sum(each(group))} - y${index} <= 1`);
  });

  const costs = candidates.map(
    ({ cost, entry }, index) => [cost * (entry.voicings === 1 ? 2 : 1), index] as const,
  );
  const { solve } = await loadHighs();
  const { Status: status, Columns: columns } = solve(
    [
      `Minimize\n cost: ${sum(costs)}\n${spare.map((_, index) => `+ 2 y${index}`).join('\n')}`,
      `Subject To\n${rows.map((row, index) => ` r${index}: ${row}`).join('\n')}`,
      `Binary\n${candidates.map((_, index) => `x${index}`).join('\n')}\nEnd`,
    ].join('\n'),
    { mip_rel_gap: 0.001 },
  );
  if (status !== 'Optimal') throw new Error(`The voicings can't be chosen: ${status}`);
  return candidates.filter((_, index) => (columns[`x${index}`] as { Primal: number }).Primal > 0.5);
}

function sum(terms: Terms): string {
  return terms.map(([coefficient, variable]) => `+ ${coefficient.toFixed(2)} x${variable}`).join('\n');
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

/** Each voicing with those of its entry that it contains. */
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
  const firm = frets.map(fret => (fret !== null && fret < 0 ? null : fret));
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
