import { describe, expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { readFrets } from '../neck/frets';
import { MusicNote } from '../notes/music_note';
import { ChordInversion } from './chord_inversion';
import { ChordType, MajorChordType, MinorChordType } from './chord_type';
import { ChordVariant } from './chord_variant';
import { ChordVoicing, TypedChordVoicing } from './chord_voicing';
import {
  CAGEDChordVoicing,
  ChordVoicingType,
  Drop2ChordVoicing,
  ShellChordVoicing,
  TriadChordVoicing,
} from './chord_voicing_type';

const { a, c, d, e } = MusicNote;
const { root, second, third } = ChordInversion;

describe('voicings moved to another key', () => {
  test.each([
    ['an optional note at the nut becomes an open string', 'x 12 11 -9 10 12', c, 'x 3 2 0 1 3'],
    ['an optional note below the nut is muted', 'x 15 13 14 13 -11', a, 'x 3 1 2 1 x'],
    [
      'a voicing above the twelfth fret moves down an octave, even in A',
      'x 12 13 14 13 -11',
      a,
      'x 0 1 2 1 x',
    ],
    ['an optional note above the nut stays optional', '5 7 -7 x x x', d, '10 12 -12 x x x'],
    ['open strings become fretted notes', '0 2 2 1 0 0', c, '3 5 5 4 3 3'],
    ['a voicing at the eleventh fret does not move in A', '11 x x x x x', a, '11 x x x x x'],
  ])('when a voicing changes key, %s', (_, frets, key, moved) => {
    expect(new ChordVoicing(...readFrets(frets)).translated(key).frets).toStrictEqual(readFrets(moved));
  });

  test('moving a TypedChordVoicing to another key returns a plain ChordVoicing', () => {
    const typed = new TypedChordVoicing(MajorChordType.maj, root, 5, 7, 7, 6, 5, 5);
    expect(typed.translated(e)).not.toBeInstanceOf(TypedChordVoicing);
    expect(typed.frets).toEqual([5, 7, 7, 6, 5, 5]);
  });
});

test('optional notes do not affect the lowest fret of a voicing, but open strings do', () => {
  expect(new ChordVoicing(null, null, null, null, null, 0).lowestFret).toBe(0);
  expect(new ChordVoicing(-3, -7, 7, 6, 5, 9).lowestFret).toBe(5);
  expect(() => new ChordVoicing(null, -7, null, null, null, null)).toThrow(RangeError);
});

test('chords are sorted by lowest fret, then by chord type, kind of voicing and inversion', () => {
  const { ePosition } = CAGEDChordVoicing;
  const shape = [new ChordVoicing(5, 7, 7, 6, 5, 5)];
  const chord = new ChordVariant(ePosition, ChordType.major, MajorChordType.maj, root, shape);
  expect([chord.rankNoKey, chord.rank(e), chord.rank(c)]).toEqual([0, 0, 80_000_000]);
  const drop2 = new ChordVariant(
    Drop2ChordVoicing.dString,
    ChordType.minor,
    MinorChordType.min7,
    third,
    shape,
  );
  expect(drop2.rankNoKey).toBe(1_020_403);
});

test('the library finds a chord by its kind of voicing, its position or its inversion', () => {
  const { gString } = ShellChordVoicing;
  const chord = new ChordVariant(gString, ChordType.major, MajorChordType.maj, second, [
    new ChordVoicing(null, null, null, 2, 2, 0),
  ]);
  const values = [...ChordVoicingType.values, ...ChordVoicingType.all, ...ChordInversion.values];
  expect(values.filter(value => value.matchesChord(chord))).toEqual([
    ChordVoicingType.shell,
    gString,
    second,
  ]);
});

test('ChordVoicingType.all lists the 23 chord positions in the order of their ranks, from 0 to 22', () => {
  expect(ChordVoicingType.all.map(position => position.rank)).toEqual(
    Array.from({ length: 23 }, (_, i) => i),
  );
});

test('the name of a chord position is longer in headings than in rows and menus', () => {
  const { dString } = ShellChordVoicing;
  expect(ChordVoicingType.shell.subtitle(texts, a)).toBe('Shell voicings');
  expect(dString.title(texts, a)).toBe('Shell voicings - D string');
  expect(dString.subtitle(texts, a)).toBe('Shell\nD string');
  expect(dString.subtitle(texts, a, { isMenu: true })).toBe('D string');
  expect(CAGEDChordVoicing.ePosition.title(texts, a)).toBe('E position voicings');
  expect(CAGEDChordVoicing.ePosition.subtitle(texts, a)).toBe('E position');
  expect(CAGEDChordVoicing.ePosition.openKey).toBe(e);
  expect(TriadChordVoicing.eString.title(texts, a)).toBe('Triad voicings - E string');
});
