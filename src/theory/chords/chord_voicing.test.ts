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

describe('moving a voicing', () => {
  test.each([
    ['an optional note on the nut becomes an open string', 'x 12 11 -9 10 12', c, 'x 3 2 0 1 3'],
    ['an optional note below the nut drops', 'x 15 13 14 13 -11', a, 'x 3 1 2 1 x'],
    ['an octave down even in A', 'x 12 13 14 13 -11', a, 'x 0 1 2 1 x'],
    ['an optional note stays optional', '5 7 -7 x x x', d, '10 12 -12 x x x'],
    ['open strings move along', '0 2 2 1 0 0', c, '3 5 5 4 3 3'],
    ['the eleventh fret stays in A', '11 x x x x x', a, '11 x x x x x'],
  ])('%s', (_, frets, key, moved) => {
    expect(new ChordVoicing(...readFrets(frets)).translated(key).frets).toStrictEqual(readFrets(moved));
  });

  test('forgets the chord', () => {
    const typed = new TypedChordVoicing(MajorChordType.maj, root, 5, 7, 7, 6, 5, 5);
    expect(typed.translated(e)).not.toBeInstanceOf(TypedChordVoicing);
    expect(typed.frets).toEqual([5, 7, 7, 6, 5, 5]);
  });
});

test('the lowest fret counts open strings but no optional notes', () => {
  expect(new ChordVoicing(null, null, null, null, null, 0).lowestFret).toBe(0);
  expect(new ChordVoicing(-3, -7, 7, 6, 5, 9).lowestFret).toBe(5);
  expect(() => new ChordVoicing(null, -7, null, null, null, null)).toThrow(RangeError);
});

test('chords rank by their place on the neck, then by type, kind and inversion', () => {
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

test('a chord belongs to its own kind, position and inversion', () => {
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

test('the 23 positions rank through all kinds', () => {
  expect(ChordVoicingType.all.map(position => position.rank)).toEqual(
    Array.from({ length: 23 }, (_, i) => i),
  );
});

test('kinds and positions are named for sections, rows and menus', () => {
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
