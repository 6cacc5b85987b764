/*
 * Checks the table of intervals and what is derived from it: aliases, inversions, note names and
 * the search for the interval between two notes. Most cases are written as formulas, which
 * `ChordInterval.formula` turns into intervals in the same order. An unknown symbol in a formula
 * throws a RangeError.
 */
import { describe, expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { ChordInterval } from './chord_interval';
import { MusicNote } from './music_note';

const { a, aSharp, bFlat, c, dSharp, e, eFlat, fSharp, gFlat } = MusicNote;
const { root, octave, min3, maj3, aug9, dim12, dim7, unknown, doubleOctave } = ChordInterval;

test('the list of intervals starts with 25 intervals sorted by size, followed by other names such as ♯4 for ♭5', () => {
  // `ofSemitones` uses the number of semitones as an index into `values`, so this order must not
  // change.
  expect(
    ChordInterval.values.slice(0, 25).every(({ index, realIndexOctave }) => index === realIndexOctave),
  ).toBe(true);
  const aliases = ChordInterval.values.flatMap(interval => interval.alias ?? []);
  // `alias` finds only the first later member of the same size. A second alias for one size would
  // be missing from the set and fail here.
  expect(new Set(aliases)).toEqual(new Set(ChordInterval.values.slice(25, -1)));
  expect([aug9.realIndexOctave, aug9.realIndex, dim12.realIndexOctave, doubleOctave.realIndex]).toEqual([
    15, 3, 18, 0,
  ]);
});

// The inversion has 12 − `realIndex` semitones: 3 has 4, so it gives 8, which is ♭6. For ♭5 this
// would give ♭5 again, hence its special case in `inversion`.
test.each([
  ['R', '8'],
  ['♭2', '7'],
  ['3', '♭6'],
  ['5', '4'],
  ['♭5', '♯4'],
  ['♯4', '♭5'],
])('the interval %s inverts to %s', (symbol, inversion) => {
  const [interval] = ChordInterval.formula(symbol);
  expect(interval?.inversion.symbol).toBe(inversion);
});

test('`hasSymbol` is true for intervals with a flat or sharp, such as ♭3, but false for 3 and the root', () => {
  const plain = ChordInterval.values.filter(interval => !interval.hasSymbol);
  expect(plain.map(interval => interval.symbol).join(' ')).toBe('R 2 3 4 5 6 7 8 9 10 11 12 13 14 15');
});

// For ♯6 above A, the sixth letter is F and the note is G, two semitones higher, so the name is
// F𝄪. For ♭♭3 above G♭, the letter B would need three flats, so the flat key falls back to A♭.
test.each([
  [a, '♭2 3 ♭5 ♯4 ♯2 ♭♭3 ♯6 ♭♭7 ♯11 R', 'B♭ C♯ E♭ D♯ B♯ C♭ F𝄪 G♭ D♯ A'],
  [c, '♭3 ♭♭3 ♭4 ♭♭7 ♯9', 'E♭ E𝄫 F♭ B𝄫 D♯'],
  [bFlat, '♭2 ♭5 7 8 3', 'C♭ F♭ A B♭ D'],
  [aSharp, '3', 'C𝄪'],
  [eFlat, '♭5 ♯5', 'B𝄫 B'],
  [fSharp, '7 ♯2', 'E♯ G𝄪'],
  // The augmented sixth above A♯ would be F with three sharps, so the simpler name G♯ is used.
  [aSharp, '♯6', 'G♯'],
  [gFlat, '♭♭3', 'A♭'],
])('above %s, the intervals %s are the notes %s', (key, formula, names) => {
  const spelled = Array.from(ChordInterval.formula(formula), interval => interval.theoreticalNoteName(key));
  expect(spelled.join(' ')).toBe(names);
});

// The placeholder is added even if there is no accidental to hide, as for the root C.
test('note names can hide their accidental behind a placeholder: E♭ becomes "E␣"', () => {
  const names = [min3, dim7, root].map(interval => interval.theoreticalNoteName(c, { basicView: true }));
  expect(names).toEqual(['E␣', 'B␣', 'C␣']);
});

test('ChordInterval.note returns notes with sharps, never with flats', () => {
  expect([ChordInterval.dim5.note(a), ChordInterval.min9.note(e)]).toEqual([dSharp, MusicNote.f]);
});

// Only sizes of 0 to 11 semitones and the same plus 12 can match, so 15, with 24, is never found
// from A to A. Without `isOctave`, the order of the formula decides, even between R and 8.
describe('the interval between two notes', () => {
  test.each([
    [a, c, 'R ♭3 5', false, '♭3'],
    [a, c, 'R ♯2 5', false, '♯2'],
    [a, c, 'R 3 5', false, '?'],
    [a, c, 'R ♭10', false, '♭10'],
    [a, c, '♭3 ♭10', true, '♭10'],
    [a, c, '♭3', true, '♭3'],
    [a, a, 'R 8', false, 'R'],
    [a, a, '8 R', false, '8'],
    [a, a, 'R 8', true, '8'],
    [a, a, '15', false, '?'],
    [a, dSharp, 'R ♭12', false, '♭12'],
    [bFlat, MusicNote.d, 'R 3', false, '3'],
    [a, gFlat, '? R', false, '?'],
  ])(
    'the interval from %s to %s, chosen from "%s" (octaves preferred: %s), is %s',
    (from, to, formula, isOctave, symbol) => {
      expect(ChordInterval.value(from, to, ChordInterval.formula(formula), { isOctave }).symbol).toBe(symbol);
    },
  );
});

test('an interval has a short name such as ♭♭7 and a long name such as "Diminished seventh"', () => {
  expect(dim7.name(englishTexts, true)).toBe('♭♭7');
  expect([dim7, maj3, octave, unknown].map(interval => interval.name(englishTexts, false))).toEqual([
    'Diminished seventh',
    'Major third',
    'Octave',
    'Unknown',
  ]);
});
