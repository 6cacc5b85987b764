/** Defines how many voicings of each chord the chord library must contain at each CAGED position. */
import { ChordInversion } from '../../src/theory/chords/chord_inversion';
import { readChordTable } from '../../src/theory/chords/chord_notation';
import { ChordType, type NamedChordType, type SubChordType } from '../../src/theory/chords/chord_type';
import { CAGEDChordVoicing } from '../../src/theory/chords/chord_voicing_type';
import { memberFromName } from '../../src/utils/enumeration';
import type { Traits } from './traits';

/**
 * Number of voicings for each chord type, CAGED shape and inversion. R is the root position, 1 the first inversion.
 * Chord types that aren't listed get all good voicings.
 */
const table = `
                 C                   | A                   | G                   | E                   | D
maj              R:2 1:4 2:2         | R:2 1:1 2:3         | R:2 1:2 2:2         | R:3 1:1 2:2         | R:1 1:1 2:2
maj6             R:2 1:2 2:3         | R:4 1:1 2:2         | R:4 1:4 2:1         | R:6 1:1 2:1         | R:1 1:2 2:2
maj7             R:2 1:4 2:4 3:2     | R:3 2:3 3:1         | R:2 1:3 2:1 3:2     | R:4 1:2 2:3 3:2     | R:2 1:2 2:2 3:1
maj9             R:1 1:2 2:1         | R:1 2:2             | R:3                 | R:4 1:1             | R:1 1:1 2:1
maj13            R:2 1:2 2:2         | R:3 2:3             | R:2 1:1             | R:6 1:1 2:1         | R:1 1:1 2:1
add9             R:3 1:4 2:3         | R:1 1:2 2:4         | R:3 1:2 2:1         | R:4 1:1 2:1 3:1     | 1:2 2:1
maj69            R:2 1:3 2:4 3:1     | R:3 1:2 2:2         | R:5 1:1 3:2 4:1     | R:3 1:3 2:1         | R:1 1:3 2:1 3:2
majAddSharp11    R:2 1:1 2:1         | R:2 1:1 2:3         | R:2 1:1 2:1         | R:1 1:1 2:1         | R:1 1:1 2:1
maj7Sharp11      R:2 1:2             | R:4 2:4             | R:1 1:1 2:1         | R:4 1:2 2:1         | R:1 1:1 2:1
maj9Sharp11      R:2 1:1 2:1         | R:3 1:1 2:2         | R:1                 | R:5 1:1 2:1         | R:1 1:1 2:1
maj13Sharp11     R:3 1:2 2:2         | R:2 2:2             | R:3 1:1 2:1         | R:4 1:1 2:1         | R:1 1:2 2:1
min              R:2 1:2 2:2         | R:2 1:2 2:4         | R:3 1:2 2:1         | R:4 1:3 2:2         | R:1 1:3 2:2
min6             R:1 1:4 2:3 3:3     | R:4 1:1 2:6 3:5     | R:3 1:4 3:7         | R:6 1:1 2:3 3:1     | R:1 1:3 2:1 3:1
min7             R:4 1:5 2:5 3:3     | R:3 1:1 2:4 3:5     | R:2 1:3 3:4         | R:7 1:3 2:5 3:1     | R:1 1:4 2:1 3:1
min9             R:3 1:1 2:2         | 1:1 2:1 3:1         | R:2 1:1             | R:3 1:1 2:2         | R:1 1:2 2:1
min11            R:5 2:3 3:2 4:1 5:2 | R:1 1:1 2:3 3:3     | R:4 1:3 2:1 3:3 5:1 | R:7 1:4 2:2 3:1 5:2 | R:1 1:3 2:1 3:1
min13            R:1 2:3 3:2         | R:4 1:1 2:4 3:2     | R:2 1:3 3:1         | R:8 1:3 2:1 3:1     | R:1 1:3 2:1 3:1
minAdd9          R:2 1:1 2:1         | R:1 1:1 2:2         | R:2 1:1 2:1         | R:3 1:2 2:1         | 1:3 2:1
min69            R:1 1:1 2:1         | R:2 1:2 2:2 3:1     | R:1 1:1 3:2         | R:5 2:1             | 1:1 3:1
sus2             R:2 2:3             | R:2 2:2             | R:2 2:1             | R:3 2:1             | R:1 2:1
sus4             R:1 1:3 2:1         | R:2 1:1 2:3         | R:1 1:2 2:1         | R:2 1:1 2:1         | R:1 1:1 2:2
fifth            R:1 1:2             | R:1 1:1             | R:1 1:1             | R:3 1:2             | R:1 1:1
dom7             R:3 1:5 2:3 3:3     | R:3 1:1 2:4 3:3     | R:5 1:3 2:1 3:4     | R:5 1:3 2:3 3:2     | R:2 1:2 2:2 3:1
dom9             R:2 1:3 2:3 3:1     | R:2 1:1 2:2 3:1 4:1 | R:4 1:1 3:5 4:2     | R:3 1:1 4:1         | R:1 1:1 2:1 3:1 4:2
dom11            R:3 1:1 2:1 3:3 5:8 | R:2 2:2 3:2 5:3     | R:3 1:1 3:4 5:2     | R:11 1:1 2:1 5:5    | R:2 1:2 2:2 3:3 5:1
dom13            R:1 1:1 2:1 3:3     | R:3 1:1 2:2 3:2     | R:2 1:2 3:5         | R:3 1:1 2:1 3:1     | R:1 1:2 2:1 3:1
dom7Sus4         R:4 1:8 2:3 3:3     | R:4 1:1 2:6 3:3     | R:2 1:3 2:1 3:5     | R:7 1:3 2:4 3:2     | R:2 1:2 2:2 3:2
dom9Sus4         R:1 1:5 2:1 3:1     | R:1 1:2 2:4 3:3 4:4 | R:3 1:1 3:2 4:1     | R:7 1:2 2:1 4:3     | R:1 1:2 2:1 3:1
dom13Sus4        R:1 1:2 2:1 3:2     | R:5 1:4 2:4 3:4     | R:2 1:2 3:3         | R:8 1:1 2:3 3:1     | R:1 1:1 2:1
dim              R:2 1:2 2:2         | R:2 1:2 2:2         | R:2 1:2 2:1         | R:3 1:2 2:1         | R:1 1:3 2:2
dim7             R:1 1:4 2:4 3:2     | R:2 1:1 2:4 3:4     | R:3 1:2 3:4         | R:4 2:2             | R:1 1:4 2:1 3:1
min7Flat5        R:3 1:6 2:4 3:3     | R:3 1:1 2:4 3:3     | R:2 1:2 3:3         | R:7 1:4 2:5 3:1     | R:1 1:3 2:1 3:1
dom7Flat5        R:3 1:5 2:5 3:3     | R:4 1:1 2:5 3:3     | R:4 1:3 2:1 3:4     | R:5 1:1 2:3         | R:1 1:3 2:2 3:1
dom7Flat9        R:2 1:2 2:1 3:1 4:2 | R:1 1:1 2:1 3:1 4:1 | R:3 1:1 3:4 4:1     | R:3 2:1 4:4         | R:1 2:1 3:2
dom13Flat9       R:1                 | R:2 2:1 3:1 4:1     | R:1 3:2             | R:3 4:2             | 1:1 4:1
dom7Flat5Flat9   R:1 1:1 2:2 3:1     | 2:1 3:1 4:1         | R:1 1:1 3:1 4:1     | R:2 4:1             | 2:1
dom7Flat5Sharp9  R:1 1:1 2:2 3:1     | R:1 2:2 3:1         | R:1 1:1             | R:2                 | 1:1 2:1
aug              R:2 1:5 2:1         | R:3 1:2 2:5         | R:3 1:3 2:2         | R:5 1:1 2:1         | R:1 1:3 2:4
dom7Sharp5       R:1 1:2 2:1 3:3     | R:3 2:3 3:1         | R:2 1:1 2:1 3:3     | R:6 1:1 2:2 3:1     | R:1 1:3 2:1 3:1
dom7Sharp9       R:1 1:4 2:1 3:1     | R:1 1:1 2:1 3:1     | R:2 1:2 3:3         | R:2 1:2             | R:1 1:1 2:1 3:1
dom13Sharp9      R:1 1:1 2:1 3:1     | R:1                 | R:1 3:2 4:1         | R:3 1:2             | 1:1
dom7Sharp5Flat9  R:1 1:1 3:1         | R:1 2:2 3:1 4:1     | R:1 3:1 4:1         | R:1                 | 2:1 4:1
dom7Sharp5Sharp9 R:1 1:1 3:1         | R:1 1:1 2:2 3:1     | R:1                 | R:2 1:1             | 1:1 2:1
minMaj7          R:2 1:1 2:2 3:2     | R:2 1:1 2:3 3:1     | R:2 1:1 3:2         | R:4 1:1 2:2 3:2     | R:1 1:1 2:1 3:1
minMaj9          R:1                 | 2:1                 | R:1                 | R:2                 | R:1 1:1
minMaj11         R:5 2:5 3:1         | R:3 2:3 3:3         | R:4 1:3             | R:7 1:2             | R:1 1:4 2:1 3:1
minMaj13         2:1 3:2             | R:3 1:1 2:4 3:2     | R:1 3:1             | R:4 1:1 2:1 3:1     | R:1 1:3 2:1 3:1
`;

/** Chord at a CAGED position, with the number of voicings that the chord library should contain. */
export interface CagedEntry {
  /**
   * Its intervals give the tones that a candidate may use, and their order decides which tone is
   * the bass of each inversion.
   */
  type: NamedChordType;
  /**
   * Key into `cagedShapes`, which limits where candidates are searched and which root notes they
   * must contain.
   */
  position: CAGEDChordVoicing;
  /**
   * Its index picks the bass note from the intervals of `type`: index 0 is the first interval,
   * index 1 the second. Candidates with another bass note are dropped.
   */
  inversion: ChordInversion;
  /**
   * Also steers the search. `candidatesFor` keeps one more candidate of each sort than this
   * number, and `entryConstraints` lets at most `voicings - 1` chosen voicings, but at least one,
   * have optional notes, not counting common grips. With 2 voicings, that is three candidates of
   * each sort and one voicing with optional notes.
   */
  voicings: number;
  /** True if the library can have fewer than `voicings` voicings. Otherwise, it must have exactly this number. */
  isMaximum?: boolean;
}

/** Chords that the library shows at CAGED positions, in the order of the library. */
export const cagedEntries: readonly CagedEntry[] = table
  .trim()
  .split('\n')
  .slice(1)
  .flatMap(row => {
    // Splits a row at the first run of spaces: the chord type comes before it, the five cells
    // after it. A row that doesn't match gives an empty name instead of an error in the
    // destructuring, so the lookup below has to reject it.
    const [, name = '', shapes = ''] = /^(\w+) +(.*)$/.exec(row) ?? [];
    // Searches the subtypes of all chord families in one flat list, so a row needs only the name
    // of the subtype and not its family.
    const type = memberFromName(
      ChordType.values.flatMap(family => family.subTypes),
      name,
    );
    // The table is read while this module loads, so a misspelled name stops every script that
    // imports the module, before any voicing is chosen.
    if (!type) throw new SyntaxError(`Unknown chord type in the plan: ${row}`);
    // The position comes only from the place of the cell, so the columns must stay in the order of
    // `CAGEDChordVoicing.values`. A cell gives one entry for each pair: "R:2 1:4 2:2" in the first
    // column becomes 2 voicings in root position, 4 in the first inversion and 2 in the second,
    // all at the first position. An inversion that a cell leaves out gets no entry, such as the
    // root position of `add9` in the last column. The inversion is a single digit, but the count
    // can be longer, as in "R:11".
    return shapes.split('|').flatMap((shape, index) =>
      [...shape.matchAll(/([R\d]):(\d+)/g)].map(([, bass = '', voicings]) => ({
        type,
        position: CAGEDChordVoicing.values[index] as CAGEDChordVoicing,
        inversion: ChordInversion.values[bass === 'R' ? 0 : Number(bass)] as ChordInversion,
        voicings: Number(voicings),
      })),
    );
  });

/** Chord types with a fixed number of voicings at each CAGED position. Other types have only a maximum number. */
export const countedTypes: ReadonlySet<SubChordType> = new Set(cagedEntries.map(({ type }) => type));

/**
 * Returns the planned entries of a listed chord type, and makes up entries for other types. The
 * made-up entries are new objects on each call, while `entryConstraints` groups candidates by the
 * identity of their entry. Candidates from two calls for the same unlisted type would therefore
 * form separate groups, each with its own limit of 2 voicings.
 */
export function entriesOf(type: NamedChordType): readonly CagedEntry[] {
  // Planned entries have no `isMaximum`, so their numbers are exact. They also are the only ones
  // that count towards `cagedTotals`.
  if (countedTypes.has(type)) return cagedEntries.filter(entry => entry.type === type);
  // Each tone of the chord can be the bass once, so a chord with four intervals has the root
  // position and three inversions. In a higher inversion, `hasBass` would find no interval for the
  // bass and reject every voicing.
  const inversions = ChordInversion.values.slice(0, type.intervals.size);
  // A chord with four intervals gets 20 entries, four at each of the five positions. The limit
  // must be a maximum, because an exact number would make the integer program unsolvable wherever
  // only one candidate exists. `chooseVoicings` also lowers the costs of these candidates by
  // `MAX_EXTRA_VOICING_COST`, so that easy ones are worth adding although none is needed.
  return CAGEDChordVoicing.values.flatMap(position =>
    inversions.map(inversion => ({ type, position, inversion, voicings: 2, isMaximum: true })),
  );
}

/**
 * Returns 1 or 0 rather than a boolean, because `totalConstraint` uses the result as a coefficient
 * and subtracts it for voicings already in the library. A voicing without fifth and ninth counts
 * towards both totals.
 */
const omits = (degree: number) => (traits: Traits) => Number(traits.missing.includes(degree));
/**
 * The number must match exactly, so a voicing counts towards at most one of the four totals for
 * strings, which together allow for 9 + 327 + 701 + 535 = 1572 voicings. These totals are as
 * strict as the numbers in the table: if the plan asks for one more voicing, one of them has to
 * rise too. Not related to the `sounds` in traits.ts.
 */
const sounds = (strings: number) => (traits: Traits) => Number(traits.strings === strings);
/**
 * Counts notes and not voicings: two optional notes that are both one fret below the rest add 2 to
 * the total for -1, but only 1 to the total of voicings with optional notes. Here, the minus sign
 * means a distance below the other notes, whereas in `ChordFrets` it marks a note as optional.
 */
const optionalAt = (fret: number) => (traits: Traits) => traits.optional.filter(it => it === fret).length;

/** Properties of CAGED voicings, and the number of voicings in the chord library that must have each property. */
export const cagedTotals: readonly [string, count: (traits: Traits) => number, total: number][] = [
  ['three strings', sounds(3), 9],
  ['four strings', sounds(4), 327],
  ['five strings', sounds(5), 701],
  ['six strings', sounds(6), 535],
  ['open strings', traits => Number(traits.hasOpenStrings), 181],
  ['voicings with optional notes', traits => Math.min(traits.optional.length, 1), 142],
  ['optional notes', traits => traits.optional.length, 154],
  ['optional notes that add a tone', traits => traits.added, 9],
  ['optional notes one fret below the rest', optionalAt(-1), 31],
  ['optional notes two frets below the rest', optionalAt(-2), 7],
  ['all tones', traits => Number(traits.missing.length === 0), 1045],
  ['no third', omits(3), 31],
  ['no fifth', omits(5), 327],
  ['no seventh', omits(7), 27],
  ['no ninth', omits(9), 275],
  ['no eleventh', omits(11), 100],
  ['no thirteenth', omits(13), 1],
];

/** Number of drop voicings that the chord library also lists as CAGED voicings of the same chord. */
export const repeatedDropVoicings = 68;

/** Voicings that can be in two library entries, because two CAGED positions or two chords share them. */
export const sharedVoicings = readChordTable(`
min9 caged
E/2 x 7 7 5 8 7
D/2 x 7 7 5 8 7

min11 caged
E/2 x 7 5 7 5 5

dom7Sus4 caged
E/2 x 7 5 7 5 5

dom9 caged
G/3 3 2 2 2 2 3

dom13 caged
G/3 3 2 2 2 2 3
`);

/** Voicings that the library must contain although no lesson teaches them and other voicings are easier to play. */
export const requiredVoicings = readChordTable(`
maj caged
E 5 4 -7 6 5 5, -5 -7 7 6 5 9

maj7 caged
E -5 -4 7 6 5 4

add9 caged
E -5 -7 7 6 5 7
`);
