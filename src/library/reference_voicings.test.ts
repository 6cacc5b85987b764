/*
 * Tests the table of library chords together with the selection of voicings, first for
 * completeness and then for the grips that come out. `drawn` carries a progression through the
 * whole path: it reads the notation, finds the roots in a key, selects voicings without a seed and
 * writes them as fret texts. The later tests compare these texts with known grips or measure the
 * distance between neighbouring chords.
 */
import { expect, test } from 'vitest';
import { CAGEDChordVoicing } from '../theory/chords/chord_voicing_type';
import { writeFrets } from '../theory/neck/frets';
import { MusicNote } from '../theory/notes/music_note';
import { readProgression } from '../theory/progressions/progression_notation';
import { ChordProgressions } from '../theory/progressions/progression_table';
import { ProgressionVoicingsPreferences } from './progression_voicings_preferences';
import { referenceVoicings } from './reference_voicings';

test.each([true, false])(
  'every chord of a progression has a voicing (with compatible chord types: %s)',
  compatible => {
    const references = referenceVoicings(compatible);
    // Missing pairs of quality and inversion are collected rather than asserted one by one, so a
    // failure lists them all, each once. An empty list counts as missing, because
    // `generateVoicings` throws an error for it too.
    const unplayable = new Set<string>();
    for (const { progressions } of ChordProgressions) {
      for (const { quality, inversion } of [...progressions].flatMap(({ elements }) => elements)) {
        if (!references.get(quality)?.get(inversion)?.length) unplayable.add(`${quality} ${inversion}`);
      }
    }
    expect([...unplayable]).toEqual([]);
  },
);

/**
 * Without compatible types, each quality keeps just its first chord type, so a plain chord is not
 * drawn as a richer one.
 */
const plain = referenceVoicings(false);
/**
 * These positions are a preference: a chord without a voicing at any of them is drawn from all its
 * positions.
 */
const caged = new Set(CAGEDChordVoicing.values);

/** Returns the frets of each chord diagram of a progression: "x32010" for an open C. */
function drawn(notation: string, key: MusicNote, fret = 0): string[] {
  const progression = readProgression(notation);
  const roots = progression.elements.map(element => element.function.note(key));
  return new ProgressionVoicingsPreferences(true, false, fret, undefined, caged)
    .generateVoicings(progression, plain, roots)
    .map(([, { shownNotes }]) => writeFrets(shownNotes)?.replaceAll(' ', '') ?? '');
}

/**
 * Grips in songbooks, with one row for each root from A to G♯. If songbooks differ, a "|" separates the alternatives.
 */
// biome-ignore format: a table reads best one row a line
const songbook = [
  // major       minor          7              maj7           min7           sus4           sus2
  'x02220        x02210         x02020         x02120         x02010         x02230         x02200',
  'x13331        x13321         x13131         x13231         x13121         x13341         x13311',
  'x24442        x24432         x21202         x24342         x20202|x24232  x24452         x24422',
  'x32010        x35543         x32310         x32000         x35343         x33011         x30010|x30013|x35533',
  'x46664        x46654         x46464         x46564         x46454         x46674         x46644',
  'xx0232        xx0231         xx0212         xx0222         xx0211         xx0233         xx0230',
  'x68886|xx1343 x68876|xx1342  x68686|xx1323  x68786|xx1333  x68676|xx1322  x68896|xx1344  x68866|xx1341',
  '022100        022000         020100         021100         020000|022030  022200         024400',
  '133211        133111         131211         xx3210|132211  131111         133311         xx3011|133011',
  '244322        244222         242322         243322|2x332x  242222         244422         xx4122',
  '320003|320033 355333         320001         320002         353333         330013         300033|300233',
  '466544        466444         464544         465544|4x554x  464444         466644         xx6344',
].map(row => row.split(/ +/).map(grips => grips.split('|')));

// Rows are matched to `MusicNote.chromatic` and columns to the chords in the notation by index
// alone, so these orders must agree. A grip without a table entry counts as unusual. Twelve rows
// of seven chords make 84 grips, of which at least 75 must match.
test('near the nut, almost all chords of a progression have the same grips as in songbooks', () => {
  const unusual = MusicNote.chromatic.flatMap((key, row) =>
    drawn('I i I7 IM7 i7 Isus4 Isus2', key).filter(
      (frets, column) => !songbook[row]?.[column]?.includes(frets),
    ),
  );
  expect(unusual.length, unusual.join()).toBeLessThan(10);
});

// In F, `ii7 V7 IM7` means Gm7, C7 and FM7, hence 353333, x32310 and 132211. The last row prefers
// fret 5, so its C chord is x35553 instead of the open x32010.
test.each([
  ['ii7 V7 IM7', MusicNote.f, 0, '353333 x32310 132211'],
  ['ii7 V7 IM7', MusicNote.e, 0, '202220 x21202 021100'],
  ['I/1 V7/1', MusicNote.a, 0, 'x42220 420100'],
  ['io ivø7', MusicNote.b, 0, 'x2343x 010030'],
  ['io ivo', MusicNote.e, 0, '0120xx x0121x'],
  ['I vi IV V(7)', MusicNote.gSharp, 0, '466544 133111 x46664 xx1343'],
  ['I vi IV V(7)', MusicNote.c, 5, 'x35553 577555 xx3565 xx5787'],
])('the progression %s in %s at fret %i has the grips %s', (notation, key, fret, frets) => {
  expect(drawn(notation, key, fret).join(' ')).toBe(frets);
});

test.each(['ii7 V7 IM7', 'I vi IV V7', 'I V vi IV', 'i iv V7'])(
  'the chords of the progression %s are less than four frets apart',
  notation => {
    for (const key of MusicNote.chromatic) {
      // The place of a grip is its lowest fretted note. An `x` turns into NaN, which fails `fret >
      // 0` just as an open string does, so x32010 is at 1 and 320003 is at 2.
      const places = drawn(notation, key).map(frets =>
        Math.min(...[...frets].map(Number).filter(fret => fret > 0)),
      );
      // `slice(1)` shifts the list by one, so `places[index]` is the chord before `place`: the
      // places 3, 1, 2 give the moves 2 and 1.
      const moves = places.slice(1).map((place, index) => Math.abs(place - (places[index] ?? 0)));
      expect(Math.max(...moves), `${key}`).toBeLessThan(4);
    }
  },
);
