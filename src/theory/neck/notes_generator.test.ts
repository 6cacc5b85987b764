/*
 * Compares computed shapes with frets written as text, string by string from low E to high E.
 * Fixed examples pin the details of boxes and octaves, while loops over scale types, chord types
 * and keys check general limits. `written` passes undefined on, so the tables can also expect that
 * there is no shape.
 */
import { describe, expect, test } from 'vitest';
import { ChordType } from '../chords/chord_type';
import { ChordInterval } from '../notes/chord_interval';
import { MusicNote } from '../notes/music_note';
import { ScaleType } from '../scales/scale_type';
import { CAGEDPosition, NotesGenerator } from './notes_generator';

const { a: keyOfA, c: keyOfC } = MusicNote;
const chordTypes = ChordType.values.flatMap(family => family.subTypes);
const scales = ScaleType.values.flatMap(family => family.subTypes);
const majorScale = 'R 2 3 4 5 6 7';
const minorPentatonic = 'R ♭3 4 5 ♭7';
const blues = 'R ♭3 4 ♭5 5 ♭7';

/** Writes the frets of each string as "5 8 | 5 7 | …". */
const written = (frets: number[][] | undefined) => frets?.map(string => string.join(' ')).join(' | ');

describe('CAGED boxes', () => {
  // Box a of `R 3 5` first gives 0 | 0 | 2 11 | 2 | 2 | 0. This spans more than 6 frets, so the
  // low ones move up by 12 and 2 11 has to be sorted again as 11 14. The minor pentatonic scale
  // has no fret 11 in this box, so it stays at the open strings.
  test.each([
    ['e', minorPentatonic, '5 8 | 5 7 | 5 7 | 5 7 | 5 8 | 5 8'],
    ['c', minorPentatonic, '10 12 | 10 12 | 10 12 | 9 12 | 10 13 | 10 12'],
    ['d', minorPentatonic, '8 10 | 7 10 | 7 10 | 7 9 | 8 10 | 8 10'],
    ['a', minorPentatonic, '0 3 | 0 3 | 0 2 | 0 2 | 1 3 | 0 3'],
    ['e', blues, '5 8 | 5 6 7 | 5 7 | 5 7 8 | 5 8 | 5 8'],
    ['a', 'R 3 5', '12 | 12 | 11 14 | 14 | 14 | 12'],
    ['c', 'R 5', '12 | 12 |  | 9 | 10 | 12'],
  ] as const)('the CAGED box %s of the intervals %s has the frets %s', (box, formula, frets) => {
    const shape = NotesGenerator.generateCAGED(CAGEDPosition[box], ChordInterval.formula(formula), keyOfA);
    expect(written(shape)).toBe(frets);
  });

  // A major third cancels the shift: ♭5 moves box e from fret 5 to 6, but `R 3 ♭5` stays at 5.
  test.each([
    ['g', minorPentatonic, 15],
    ['e', 'R ♭2 ♭3 4 ♭5 ♭6 ♭7', 6],
    ['e', 'R 3 ♭5', 5],
    // A ♭5 moves the CAGED box up by one fret, but a ♯4 doesn't, although both are the same note.
    ['c', 'R 2 3 ♯4 5 6 7', 9],
    ['c', 'R 3 ♯5', 9],
    ['e', 'R 2 ♭3 ♯4 5 6 ♭7', 5],
  ] as const)('the CAGED box %s of the intervals %s starts at fret %i', (box, formula, fret) => {
    expect(CAGEDPosition[box].startFret(ChordInterval.formula(formula))).toBe(fret);
  });
});

describe('three notes on a string', () => {
  test('the first position of a scale with three notes per string starts on the root', () => {
    const shape = NotesGenerator.generate3NPS(0, ChordInterval.formula(majorScale), keyOfC);
    expect(written(shape)).toBe('8 10 12 | 8 10 12 | 9 10 12 | 9 10 12 | 10 12 13 | 10 12 13');
  });

  test('scale shapes with three notes per string span at most seven frets', () => {
    const sevenNotes = scales.filter(scale => scale.intervals.size === 7);
    for (const { intervals } of sevenNotes)
      for (const key of MusicNote.chromatic)
        for (let position = 0; position < 7; position++) {
          const shape = NotesGenerator.generate3NPS(position, intervals, key);
          // A missing note counts as 0, so a string with fewer than three notes fails here.
          const rising = shape.every(([a = 0, b = 0, c = 0]) => a < b && b < c);
          const span = Math.max(...shape.flat()) - Math.min(...shape.flat());
          // Seven frets, counted with both ends, are a difference of 6. The message names the key
          // and frets, as one test covers all combinations.
          expect(rising && span <= 6, `${key} ${written(shape)}`).toBe(true);
        }
  });
});

// In A, the third of the scale falls on fret -1 of the D string, so the whole shape moves up by 12
// and that note is at fret 11. Two octaves in C reach fret 7 on the G string, because wide shapes
// may stretch further from the second string after the start.
describe('octaves', () => {
  test.each([
    [1, majorScale, keyOfC, true, ' | 3 5 | 2 3 5 | 2 4 5 |  | '],
    [1, majorScale, keyOfC, false, ' | 3 5 | 2 3 5 | 2 4 5 7 | 5 6 8 | 5 7 8'],
    [1, majorScale, keyOfA, false, ' | 12 14 | 11 12 14 | 11 13 14 16 | 14 15 17 | 14 16 17'],
  ])(
    'a scale that starts on string %i, with the intervals %s in %s, has the right frets (one octave: %s)',
    (string, formula, key, oneOctave, frets) => {
      const shape = NotesGenerator.generateOctavesScale(
        string,
        ChordInterval.formula(formula),
        key,
        oneOctave,
      );
      expect(written(shape)).toBe(frets);
    },
  );

  // The ninth lies 14 semitones above the root, so it can't be part of one octave. Extended
  // arpeggios also end on their highest interval, without another root.
  test.each([
    [0, 'R 3 5', true, '5 | 4 7 | 7 |  |  | '],
    [2, 'R 3 5', false, undefined],
    [3, 'R 3 5', false, undefined],
    [0, 'R 3 5 ♭7 9', true, undefined],
    [0, 'R 3 5 ♭7 9', false, '5 | 4 7 | 5 | 4 |  | '],
  ])(
    'an arpeggio that starts on string %i, with the intervals %s, has the right frets (one octave: %s)',
    (string, formula, oneOctave, frets) => {
      const intervals = ChordInterval.formula(formula);
      expect(written(NotesGenerator.generateOctavesArpeggio(string, intervals, keyOfA, oneOctave))).toBe(
        frets,
      );
    },
  );

  test('the strings on which an arpeggio can start depend on the chord type, not on the key', () => {
    for (const type of chordTypes) {
      const top = Math.max(...Array.from(type.intervals, interval => interval.realIndexOctave));
      // Start strings for one octave come before the comma, those for two octaves or an extended
      // chord after it. From the D string, the high E string can reach 14 + 3 = 17 semitones above
      // the root, so a higher top note fits from the two lowest strings alone.
      const expected = type.isExtended ? `,${top <= 17 ? '012' : '01'}` : '0123,01';
      for (const key of MusicNote.chromatic) {
        const starts = [true, false].map(oneOctave =>
          [0, 1, 2, 3]
            .filter(string => NotesGenerator.generateOctavesArpeggio(string, type.intervals, key, oneOctave))
            .join(''),
        );
        expect(starts.join(), `${type} in ${key}`).toBe(expected);
      }
    }
  });
});

// The D string has no chord note at fret 0, so its list ends at 11 without a repeated note.
test('a scale or arpeggio on the whole neck repeats the notes of open strings at the twelfth fret', () => {
  const shape = NotesGenerator.generateFull(ChordInterval.formula('R 3 5'), keyOfA);
  expect(written(shape)).toBe('0 5 9 12 | 0 4 7 12 | 2 7 11 | 2 6 9 | 2 5 10 | 0 5 9 12');
});
