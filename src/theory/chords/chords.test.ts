/*
 * Checks the data of the chord library: its size and order, the notes of its voicings, and whether
 * a hand can play them. The lists below are computed once when the module loads, and the tests
 * only read them. Tests with exact numbers mostly use the counted chord types, while tests of
 * notes, diagrams and fingering go through the voicings of the whole library. Many tests collect
 * the entries that break a rule and compare them with an empty list, so that a failure shows the
 * offending chords.
 */
import { expect, test } from 'vitest';
import { cagedEntries, cagedTotals, countedTypes } from '../../../scripts/chords/coverage';
import { effortOf } from '../../../scripts/chords/hand';
import { isEssentialTone } from '../../../scripts/chords/sound';
import { firmFrets, missingTones, traitsOf } from '../../../scripts/chords/traits';
import { usualGrips, usualRankOf } from '../../../scripts/chords/usual_grips';
import { diagramsOf } from '../../../scripts/chords/voicing_diagrams';
import { writeFrets } from '../../../scripts/chords/write_table';
import { to1D } from '../neck/frets';
import { stringFretToMidi } from '../neck/midi_keys';
import { MusicNote } from '../notes/music_note';
import { ChordProgressions } from '../progressions/progression_table';
import { ChordType, type NamedChordType } from './chord_type';
import type { ChordVariant } from './chord_variant';
import type { ChordVoicing } from './chord_voicing';
import { ChordVoicingType } from './chord_voicing_type';
import { Chords } from './chords';

const { caged, triad, spreadTriad, shell, drop2, drop3, drop24 } = ChordVoicingType;
/**
 * A voicing doesn't know its chord type, position or inversion, so each one is paired with its
 * entry. An entry with three voicings gives three pairs. `as const` makes each pair a tuple, which
 * keeps the types of its two parts separate when it is destructured.
 */
const voicingsOf = (chords: readonly ChordVariant[]) =>
  chords.flatMap(chord => chord.voicings.map(voicing => [chord, voicing] as const));
const voicings = voicingsOf(Chords);
/** Chords whose expected number of voicings is defined in scripts/chords/coverage.ts. */
const counted = Chords.filter(({ subChordType }) => countedTypes.has(subChordType));
/**
 * For tests that expect exact numbers. Rules that hold for the whole library are tested with
 * `voicings`, which also includes the chord types without an expected number.
 */
const countedVoicings = voicingsOf(counted);

test('every chord type has voicings (scripts/chords/README.md explains how to generate them)', () => {
  const types = new Set(Chords.map(({ subChordType }) => subChordType));
  // Starts from the catalogue of chord types, so a type without a single entry is found, although
  // nothing in `Chords` refers to it.
  const missing = ChordType.values.flatMap(family => family.subTypes).filter(type => !types.has(type));
  expect(missing.map(String)).toEqual([]);
});

// An entry is a chord type at one position in one inversion, and can have several voicings. The
// first number counts entries, the second voicings. For triads, 48 equals the entries in the
// lesson table: four chord types (maj, min, dim, aug) × three inversions × four strings, with one
// voicing each.
test.each([
  [triad, 48, 48],
  [spreadTriad, 36, 171],
  [shell, 28, 49],
  [drop2, 132, 132],
  [drop3, 88, 88],
  [drop24, 88, 88],
])('for the kind %s, the chord library has %i entries with %i voicings', (kind, entryCount, voicingCount) => {
  expect(counted.filter(({ voicingType }) => voicingType === kind)).toHaveLength(entryCount);
  expect(countedVoicings.filter(([{ voicingType }]) => voicingType === kind)).toHaveLength(voicingCount);
});

test('the chord library has the planned number of voicings for each CAGED position', () => {
  const entries = counted.filter(({ voicingType }) => voicingType === caged);
  const rows = entries.map(it => `${it.subChordType} ${it.position} ${it.inversion} ${it.voicings.length}`);
  // The rows are compared in order, so a plan with the right numbers in another order fails too.
  expect(rows).toEqual(cagedEntries.map(it => `${it.type} ${it.position} ${it.inversion} ${it.voicings}`));
});

// Each row has a label for the test name, a function that turns the traits of one voicing into a
// number, and the expected sum of these numbers.
test.each(cagedTotals)('the number of CAGED voicings with %s matches the plan', (_, count, total) => {
  const counts = countedVoicings
    .filter(([{ voicingType }]) => voicingType === caged)
    .map(([{ subChordType }, { frets }]) => count(traitsOf(subChordType as NamedChordType, frets)));
  expect(counts.reduce((sum, it) => sum + it, 0)).toBe(total);
});

test('the chord library is sorted and has no entry twice', () => {
  // Turns the place of an entry into one number by appending digits: rank 2, kind 1, outer index 0
  // and inner index 3 give 2103. This works only while the last three values are below 10, since a
  // larger one would carry into the digit before it. CAGED entries are ordered by position and
  // then inversion, other kinds by inversion and then position. CAGED gets the number of kinds
  // instead of its own index, which puts it after the other kinds of the same chord type.
  const order = Chords.map(({ subChordType, voicingType, position, inversion }) => {
    const [outer, inner] = voicingType === caged ? [position, inversion] : [inversion, position];
    const kind = voicingType === caged ? ChordVoicingType.values.length : voicingType.index;
    return [subChordType.rank, kind, outer.index, inner.index].reduce((sum, it) => 10 * sum + it);
  });
  // The set removes repeated numbers, so an entry that occurs twice makes the expected list
  // shorter and the test fails. The comparison function is needed because `sort` compares as text
  // by default, which would put 10000 before 2103.
  expect(order).toEqual([...new Set(order)].sort((a, b) => a - b));
});

test('no entry of the chord library contains the same voicing twice', () => {
  // Frets are compared as text, because a set would treat two arrays with the same frets as
  // different.
  const written = counted.map(chord => chord.voicings.map(({ frets }) => writeFrets(frets)));
  expect(written.filter(entry => new Set(entry).size < entry.length)).toEqual([]);
  // Counts the repetitions between entries, which are allowed: a voicing that occurs three times
  // adds 2. In the lesson table, for example, x x 7 9 9 9 is a maj7 chord both in the CAGED D
  // position and as a drop 2 voicing. The number has to be updated when the chord table gains or
  // loses such a repetition.
  expect(countedVoicings.length - new Set(written.flat()).size).toBe(71);
});

// Samples of the written frets, including the order of the voicings within an entry. The index
// refers to `counted`, not to `Chords`, so adding or removing a counted entry shifts the numbers
// of those after it. In entry 0, frets 5, 4 and 2 on the three lowest strings are A, C♯ and E. A
// negative number is an optional note.
test.each([
  [0, '5 4 2 x x x'],
  [3, 'x x x 2 2 0'],
  [
    12,
    '5 x x x 5 9, 5 x x 6 5 x, 5 x x 9 x 9, 5 x 2 6 x x, 5 x 2 x 2 x, 5 7 x x x 9, 5 4 x x 5 x, 5 7 x 6 x x',
  ],
  [24, 'x 0 2 2 2 0, x 12 11 14 14 12'],
  [30, '5 7 7 6 5 5, 5 4 -7 6 5 5, -5 -7 7 6 5 9'],
  [36, '5 4 4 x x x, 5 x 4 6 x x'],
  [74, '5 4 2 2 2 2, 5 4 4 2 2 2, 5 4 2 2 5 2, 5 4 4 -2 5 5'],
  [88, 'x 0 2 1 2 x'],
  [99, '5 x 6 6 5 x'],
  [107, '5 7 x 6 9 x'],
  [126, '5 7 6 6 5 5, 5 x 6 6 5 x, -5 -4 7 6 5 4, 5 7 6 6 5 -9'],
  [732, 'x 15 13 14 13 -11, x x 10 14 13 11'],
  [1161, 'x 11 7 9 7 8'],
])('entry %i of the chord library has the voicings %s', (index, frets) => {
  expect(counted[index]?.voicings.map(voicing => writeFrets(voicing.frets)).join(', ')).toBe(frets);
});

test('no two voicings of a chord have the same diagram in any key', () => {
  // Maps each diagram to the first voicing that produced it. The map is shared by the whole
  // library, so it also finds diagrams that occur in two different entries.
  const seen = new Map<string, string>();
  const alike = voicings.flatMap(([{ subChordType, inversion }, { frets }]) =>
    diagramsOf(subChordType, inversion, frets).flatMap(diagram => {
      const voicing = writeFrets(frets);
      // For a new diagram, `other` is the voicing itself, and nothing is reported. The same
      // happens if the same frets appear again in another entry, because the written frets are
      // equal. Only different frets with the same diagram form a pair.
      const other = seen.get(diagram) ?? voicing;
      seen.set(diagram, other);
      return other === voicing ? [] : `${other} and ${voicing}`;
    }),
  );
  // Two voicings can have the same diagram in several keys, so the set reduces the reports to one
  // for each pair.
  expect([...new Set(alike)]).toEqual([
    // These voicings differ only in an optional note (written -2), which diagrams omit in some keys.
    'x 0 1 x 1 2 and x 0 1 -2 1 2',
    // The same voicing of an augmented triad, at the nut and an octave higher.
    '13 12 x x 14 x and 1 0 x x 2 x',
  ]);
});

test('almost all voicings have the tones that distinguish their chord from other chords', () => {
  // `firmFrets` is applied first, so that an essential tone has to be found among the frets it
  // returns.
  const unnamed = voicings.filter(([{ subChordType }, { frets }]) => {
    const type = subChordType as NamedChordType;
    return missingTones(type, firmFrets(frets)).some(tone => isEssentialTone(type, tone));
  });
  // Allows up to 11 exceptions. Voicings beyond that have to keep the tones that name their chord.
  expect(unnamed.length).toBeLessThan(12);
});

test('the chord library contains all common grips, and lists them before other voicings', () => {
  const found = new Set<number | undefined>();
  // Does two things in one pass: it records the rank of every voicing in `found`, and it keeps
  // entries whose first voicing isn't a common grip although a later one is. The check for missing
  // grips below needs `found` to be complete, so it has to stay after this step.
  const late = Chords.filter(({ subChordType, inversion, voicings }) => {
    const entry = { type: subChordType as NamedChordType, inversion };
    const [first, ...others] = voicings.map(({ frets }) => usualRankOf(entry, frets));
    for (const rank of [first, ...others]) found.add(rank);
    return first === undefined && others.some(rank => rank !== undefined);
  });
  expect(late.map(({ voicings: [main] }) => main && writeFrets(main.frets))).toEqual([]);
  // The rank of a common grip is its index in `usualGrips`, so an index that was never recorded
  // means that no entry has this grip.
  const missing = usualGrips.filter((_, rank) => !found.has(rank));
  expect(missing.map(({ type, key, frets }) => `${key} ${type} ${frets}`)).toEqual([]);
});

test('every voicing of the chord library can be played with four fingers in every key', () => {
  const wrong = voicings.filter(([{ voicingType, position }, voicing]) => {
    const { frets, lowestFret } = voicing;
    // Numbers of the strings that are played or have an optional note, from 0 for the low E
    // string. The first one is the bass string.
    const strings = frets.flatMap((fret, string) => (fret === null ? [] : [string]));
    const firm = frets.filter(fret => fret !== null && fret >= 0) as number[];
    const optional = frets.filter(fret => fret !== null && fret < 0) as number[];
    // Firm notes may reach four frets above the lowest fret, but not beyond fret 15. Optional
    // notes may lie from two frets below to four above it. In 5 4 -7 6 5 5 the lowest fret is 4,
    // so the optional note at fret 7 is within 2 to 8. Effort is tested in each key, because a
    // voicing gains open strings or loses optional notes when it moves. The last condition leaves
    // out CAGED voicings, whose position is a shape and not a string.
    return (
      Math.max(...firm) > Math.min(15, lowestFret + 4) ||
      optional.some(fret => -fret < lowestFret - 2 || -fret > lowestFret + 4) ||
      // Diagrams with open strings also show the optional notes, for example "0 1 2 3 1 0" instead of "x x 2 3 1 0".
      MusicNote.chromatic.some(key => effortOf(to1D(voicing.translated(key).shownNotes)) === Infinity) ||
      (voicingType !== caged && strings[0] !== position.index)
    );
  });
  expect(wrong.map(describe)).toEqual([]);
});

// The symbol comes first in each row because the test name prints the first value. The test itself
// uses the key.
test.each(MusicNote.chromatic.map(key => [key.symbol, key] as const))(
  'every voicing still has the tones of its chord when moved to %s',
  (_, key) => {
    const wrong = voicings.filter(([{ subChordType, inversion }, voicing]) => {
      const { frets, lowestFret } = voicing.translated(key);
      const tones = [...subChordType.intervals].map(interval => interval.note(key));
      // Muted strings become false instead of being removed, so that the index in `notes` remains
      // the number of the string. The check for the root depends on this.
      const notes = frets.map((fret, string) => fret !== null && noteAt(string, Math.abs(fret)));
      const sounding = notes.filter(note => note !== false);
      // An optional root isn't enough: at least one root has to be on a firm fret or an open
      // string.
      const root = frets.some((fret, string) => fret !== null && fret >= 0 && notes[string] === key);
      const isLow = lowestFret >= 0 && lowestFret <= 11;
      // The lowest sounding note must be the tone given by the inversion: index 0 is the root, 1
      // the next tone of the chord. Optional notes count here, so an optional note in the bass
      // must fit the inversion too.
      return (
        !isLow || !root || sounding[0] !== tones[inversion.index] || sounding.some(it => !tones.includes(it))
      );
    });
    expect(wrong.map(describe)).toEqual([]);
  },
);

test('every chord of a progression has at least four entries in the chord library', () => {
  for (const { quality, inversion } of ChordProgressions.flatMap(entry =>
    [...entry.progressions].flatMap(progression => progression.elements),
  )) {
    // Only the first chord type of a quality is looked up. If a quality had none, no entry would
    // match and the test would fail.
    const [first] = quality.subChordTypes;
    const choice = Chords.filter(chord => chord.subChordType === first && chord.inversion === inversion);
    expect(choice.length, `${quality} ${inversion}`).toBeGreaterThanOrEqual(4);
  }
});

/**
 * Counts semitones from the open A string, which is string 1. Fret 2 on the D string is 5 + 2 = 7
 * semitones above A, an E. The open low E string gives −5, so the number can be negative.
 */
function noteAt(string: number, fret: number): MusicNote {
  return MusicNote.aboveA(stringFretToMidi(string, fret) - stringFretToMidi(1, 0));
}

/**
 * Labels a voicing in failure messages. It takes a pair made by `voicingsOf`, so it can be passed
 * directly to `map`.
 */
function describe([{ subChordType, position, inversion }, { frets }]: readonly [
  ChordVariant,
  ChordVoicing,
]): string {
  return `${subChordType} ${position} ${inversion} ${writeFrets(frets)}`;
}
