/**
 * Generates voicings that follow a rule, such as triads and shell voicings: they have the tones of a chord in a certain
 * order on certain strings. Each voicing is at the lowest frets where a hand can reach all its notes.
 */
import { ChordInversion } from '../../src/theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
  type NamedChordType,
} from '../../src/theory/chords/chord_type';
import { ChordVariant } from '../../src/theory/chords/chord_variant';
import { ChordVoicing } from '../../src/theory/chords/chord_voicing';
import { ChordVoicingType } from '../../src/theory/chords/chord_voicing_type';
import type { ChordFrets } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';

const triads = [MajorChordType.maj, MinorChordType.min, AlteredChordType.dim, AlteredChordType.aug];
const shells = [
  MajorChordType.maj6,
  MajorChordType.maj7,
  MinorChordType.min6,
  MinorChordType.min7,
  DominantChordType.dom7,
  DominantChordType.dom7Sus4,
  MinorMajor7ChordType.minMaj7,
];
const sevenths = [
  ...shells,
  AlteredChordType.dim7,
  AlteredChordType.min7Flat5,
  AlteredChordType.dom7Flat5,
  AlteredChordType.dom7Sharp5,
];

/**
 * Symbols for the tones of a chord, from the root upwards. 3 also represents the fourth of a sus4 chord, and 7 the
 * sixth of a sixth chord.
 */
const toneNames = 'R357';

/**
 * `strings` contains the strings of a voicing, as distances from its lowest string. `inversions` contains the tones on
 * these strings for each inversion, such as "R35" and "35R".
 */
type Layout = readonly [strings: readonly number[], inversions: readonly string[]];

// biome-ignore format: a table reads best one row a line
const kinds: readonly [ChordVoicingType, readonly NamedChordType[], ...Layout[]][] = [
  [ChordVoicingType.triad, triads, [[0, 1, 2], ['R35', '35R', '5R3']]],
  [ChordVoicingType.shell, shells, [[0, 1, 2], ['R37']], [[0, 2, 3], ['R73']]],
  [ChordVoicingType.drop2, sevenths, [[0, 1, 2, 3], ['R573', '37R5', '5R37', '735R']]],
  [ChordVoicingType.drop3, sevenths, [[0, 2, 3, 4], ['R735', '3R57', '537R', '75R3']]],
  [ChordVoicingType.drop24, sevenths, [[0, 1, 3, 4], ['R537', '375R', '5R73', '73R5']]],
];

// biome-ignore format: a table reads best one row a line
/** Strings for the three notes of a spread triad, as distances from the string of the bass note. */
const spreadStrings = [
  [0, 4, 5], [0, 3, 4], [0, 3, 5], [0, 2, 3], [0, 2, 4], [0, 1, 5], [0, 1, 4], [0, 1, 3],
];
const spreadOrders = [
  ['R35', 'R53'],
  ['35R', '3R5'],
  ['5R3', '53R'],
];

export function regularVoicings(): ChordVariant[] {
  const structured = kinds.flatMap(([kind, types, ...layouts]) =>
    variants(kind, types, (type, inversion, position) =>
      layouts.flatMap(([strings, inversions]) => {
        const order = inversions[inversion];
        const [lowest] = order ? placements(type, strings, [order], position) : [];
        return lowest ? [startsHigh(kind, lowest) ? octaveUp(lowest) : lowest] : [];
      }),
    ),
  );
  return [...structured, ...variants(ChordVoicingType.spreadTriad, triads, spreadTriads)];
}

function spreadTriads(type: NamedChordType, inversion: number, position: number): ChordFrets[] {
  return spreadStrings.flatMap(strings => {
    const [lowest] = placements(type, strings, spreadOrders[inversion] ?? [], position);
    if (!lowest) return [];
    // The library contains this augmented triad twice: with an open string, and an octave higher.
    return type === AlteredChordType.aug && lowest.join() === '1,0,,,2,'
      ? [octaveUp(lowest), lowest]
      : [lowest];
  });
}

function variants(
  kind: ChordVoicingType,
  types: readonly NamedChordType[],
  voicings: (type: NamedChordType, inversion: number, position: number) => ChordFrets[],
): ChordVariant[] {
  return types.flatMap(type =>
    ChordInversion.values.flatMap(inversion =>
      kind.positions.flatMap(position => {
        const frets = voicings(type, inversion.index, position.index);
        if (frets.length === 0) return [];
        return new ChordVariant(
          position,
          type.family,
          type,
          inversion,
          frets.map(frets => new ChordVoicing(...frets)),
        );
      }),
    ),
  );
}

/**
 * Returns all voicings with tones in one of the given orders, such as "R573", that span at most four frets. Voicings at
 * lower frets come first.
 */
function placements(
  type: NamedChordType,
  strings: readonly number[],
  orders: readonly string[],
  position: number,
): ChordFrets[] {
  if (strings.some(string => string + position > 5)) return [];
  const tones = [...type.intervals].map(interval => interval.note(MusicNote.a));
  return orders
    .flatMap(order =>
      strings.reduce<(number | null)[][]>(
        (shapes, string, index) => {
          const fret = tones[toneNames.indexOf(order.charAt(index))]?.fret(string + position) ?? 0;
          return shapes.flatMap(shape => [
            shape.with(string + position, fret),
            shape.with(string + position, fret + 12),
          ]);
        },
        [[null, null, null, null, null, null]],
      ),
    )
    .filter(shape => Math.max(...sounding(shape)) <= 15 && spanOf(shape) <= 4)
    .sort((a, b) => Math.min(...sounding(a)) - Math.min(...sounding(b)) || spanOf(a) - spanOf(b));
}

function sounding(shape: ChordFrets): number[] {
  return shape.filter(fret => fret !== null);
}

function spanOf(shape: ChordFrets): number {
  return Math.max(...sounding(shape)) - Math.min(...sounding(shape));
}

/**
 * True if a voicing must move up an octave, away from the open strings. Shell and drop 3 voicings move because
 * lessons teach them at the twelfth fret. Other voicings move if all their strings are open.
 */
function startsHigh(kind: ChordVoicingType, frets: ChordFrets): boolean {
  if (!frets.includes(0)) return false;
  const isTaughtHigh = kind === ChordVoicingType.shell || kind === ChordVoicingType.drop3;
  return isTaughtHigh || Math.max(...sounding(frets)) === 0;
}

function octaveUp(frets: ChordFrets): ChordFrets {
  return frets.map(fret => (fret === null ? null : fret + 12));
}
