/*
 * Checks how a scale, a key and a position combine into frets, and how the resulting shapes are
 * sorted, matched and labelled. The cases build shapes with ScalePosition.generate or read the
 * enumeration constants directly. A shape keeps references to the constants it was built from, so
 * matching works by identity.
 */
import { expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { MusicNote } from '../notes/music_note';
import { ScalePosition } from './scale_position';
import {
  CAGEDScalePosition,
  FullScalePosition,
  OneOctaveScalePosition,
  ScaleSystemType,
  ThreeNPSScalePosition,
  TwoOctavesScalePosition,
} from './scale_system_type';
import { DiatonicScale, PentatonicScale, ScaleType } from './scale_type';

const { a } = MusicNote;
const { major } = DiatonicScale;
const { minorPentatonic } = PentatonicScale;

test('ScalePosition.generate uses the key of A and the E position by default', () => {
  const position = ScalePosition.generate(minorPentatonic);
  expect(position).toMatchObject({
    frets: [
      [5, 8],
      [5, 7],
      [5, 7],
      [5, 7],
      [5, 8],
      [5, 8],
    ],
    lowestFret: 5,
    scaleType: ScaleType.pentatonic,
    system: ScaleSystemType.caged,
  });
  expect(position?.position).toBe(CAGEDScalePosition.ePosition);
  // System 0, scale rank 2 and lowest fret 5 give 0 * 100000 + 2 * 100 + 5 = 205.
  expect(position?.rank).toBe(205);
});

test('only seven-note scales have positions with three notes per string', () => {
  for (const scale of ScaleType.values.flatMap(family => family.subTypes)) {
    const missing = ScaleSystemType.all.filter(pos => !ScalePosition.generate(scale, { pos }));
    // The size must be exactly seven: eight-note bebop scales miss the same positions as five-note
    // scales.
    expect(missing).toEqual(scale.intervals.size === 7 ? [] : ThreeNPSScalePosition.values);
  }
});

test('the lowest fret of a scale shape depends on its key and position', () => {
  const lowest = (pos: (typeof ScaleSystemType.all)[number], key = a, scale = major) =>
    ScalePosition.generate(scale, { key, pos })?.lowestFret;
  // The note A is at fret 12 of the A string, so the lowest fret, 11, can lie below the first
  // note.
  expect(lowest(TwoOctavesScalePosition.aStringPosition)).toBe(11);
  // C sharp major contains none of the open string notes, so even the full neck starts at fret 1.
  expect(lowest(FullScalePosition.full, MusicNote.cSharp)).toBe(1);
});

test('the library finds a scale by type, family, position or position system (such as CAGED)', () => {
  const position = ScalePosition.generate(major) as ScalePosition;
  const { diatonic, pentatonic } = ScaleType;
  const matching = [
    diatonic,
    pentatonic,
    major,
    minorPentatonic,
    ...ScaleSystemType.values,
    ...ScaleSystemType.all,
  ];
  // Filtering keeps the order of the candidates, and one value of each kind must remain.
  expect(matching.filter(value => value.matchesScale(position))).toEqual([
    diatonic,
    major,
    ScaleSystemType.caged,
    CAGEDScalePosition.ePosition,
  ]);
});

test('scale positions are sorted by system (such as CAGED), then by their order in this system', () => {
  expect(ScaleSystemType.all.map(({ rank }) => rank).join(' ')).toBe(
    '0 1 2 3 4 100 101 102 103 104 105 106 200 201 202 203 300 301 400',
  );
});

test.each([
  [OneOctaveScalePosition.eStringPosition, '1 Octave - E string', '1 oct - E string', 'E string'],
  [TwoOctavesScalePosition.aStringPosition, '2 Octaves - A string', '2 oct - A string', 'A string'],
  [CAGEDScalePosition.cPosition, 'C position', 'C position', 'C position'],
  [FullScalePosition.full, 'Full', 'Full', 'Full'],
])('%s is called "%s" in headings, "%s" in rows and "%s" in menus', (position, title, row, menu) => {
  expect(position.title(texts, a)).toBe(title);
  expect(position.subtitle(texts, a)).toBe(row);
  // Only the menu text drops the octave count, which the menu's group already shows.
  expect(position.subtitle(texts, a, { isMenu: true })).toBe(menu);
});
