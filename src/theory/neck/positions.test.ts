/*
 * Checks how scale and arpeggio positions are ranked, named, generated and matched, mostly in the
 * key of A. `generate` combines a scale or chord type with a key and a place on the neck, and
 * gives undefined where no position exists. The rank lists hold one number per position, so adding
 * or removing a position means updating them.
 */
import { describe, expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { ArpeggioPosition } from '../arpeggios/arpeggio_position';
import {
  ArpeggioSystemType,
  CAGEDArpeggioPosition,
  OneOctaveArpeggioPosition,
  TwoOctavesArpeggioPosition,
} from '../arpeggios/arpeggio_system_type';
import { ChordType, DominantChordType, MajorChordType } from '../chords/chord_type';
import { MusicNote } from '../notes/music_note';
import { ScalePosition } from '../scales/scale_position';
import {
  CAGEDScalePosition,
  FullScalePosition,
  OneOctaveScalePosition,
  ScaleSystemType,
  ThreeNPSScalePosition,
  TwoOctavesScalePosition,
} from '../scales/scale_system_type';
import { DiatonicScale, PentatonicScale, ScaleType } from '../scales/scale_type';

const { a } = MusicNote;
const { major } = DiatonicScale;
const { minorPentatonic } = PentatonicScale;

// A rank is 100 times the index of the system plus the position's own index: 106 is index 6 in the
// system with index 1.
test('positions rank by system and place', () => {
  const ranks = (positions: readonly { rank: number }[]) => positions.map(({ rank }) => rank).join(' ');
  expect(ranks(ScaleSystemType.all)).toBe(
    '0 1 2 3 4 100 101 102 103 104 105 106 200 201 202 203 300 301 400',
  );
  expect(ranks(ArpeggioSystemType.all)).toBe('0 1 2 3 4 100 101 102 103 200 201 202 203 300');
});

// The menu column is the plain name, because `subtitle` passes no formatter when `isMenu` is true.
// Where all three names are equal, that is also what `named` gives for a system without
// `positionTexts`.
test.each([
  [OneOctaveScalePosition.eStringPosition, '1 Octave - E string', '1 oct - E string', 'E string'],
  [TwoOctavesArpeggioPosition.gStringPosition, '2 Octaves - G string', '2 oct - G string', 'G string'],
  [CAGEDScalePosition.cPosition, 'C position', 'C position', 'C position'],
  [FullScalePosition.full, 'Full', 'Full', 'Full'],
])('%s is named for sections, rows and menus', (position, title, row, menu) => {
  expect(position.title(texts, a)).toBe(title);
  expect(position.subtitle(texts, a)).toBe(row);
  expect(position.subtitle(texts, a, { isMenu: true })).toBe(menu);
});

describe('scale positions', () => {
  test('are the E box in A unless told otherwise', () => {
    const position = ScalePosition.generate(minorPentatonic);
    expect(position).toMatchObject({
      lowestFret: 5,
      scaleType: ScaleType.pentatonic,
      system: ScaleSystemType.caged,
    });
    expect(position?.position).toBe(CAGEDScalePosition.ePosition);
    // This is the rank of the generated position, not of its place in the system: 205 doesn't
    // occur in the list of ranks above.
    expect(position?.rank).toBe(205);
  });

  test('exist everywhere but with three notes a string, which takes seven notes', () => {
    for (const scale of ScaleType.values.flatMap(family => family.subTypes)) {
      // `generate` returns undefined for a place that the scale can't fill, so `missing` keeps
      // exactly those places, in the order of `all`.
      const missing = ScaleSystemType.all.filter(pos => !ScalePosition.generate(scale, { pos }));
      expect(missing).toEqual(scale.intervals.size === 7 ? [] : ThreeNPSScalePosition.values);
    }
  });

  test('know their lowest fret', () => {
    const lowest = (pos: (typeof ScaleSystemType.all)[number], key = a, scale = major) =>
      ScalePosition.generate(scale, { key, pos })?.lowestFret;
    // The A string plays A at fret 0 or 12. A lowest fret of 11 shows that the shape lies around
    // fret 12, not at the open string.
    expect(lowest(TwoOctavesScalePosition.aStringPosition)).toBe(11);
    // C♯ major contains none of the open strings E, A, D, G and B, so the lowest fret is 1, where
    // the E string plays F (E♯).
    expect(lowest(FullScalePosition.full, MusicNote.cSharp)).toBe(1);
  });

  test('belong to their own scale, family, system and position', () => {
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
    // `filter` keeps the order of `matching`, and `toEqual` also fails if a value too many
    // matches, such as a second system.
    expect(matching.filter(value => value.matchesScale(position))).toEqual([
      diatonic,
      major,
      ScaleSystemType.caged,
      CAGEDScalePosition.ePosition,
    ]);
  });
});

describe('arpeggio positions', () => {
  const { maj } = MajorChordType;

  test('weigh the place on the neck before the chord type', () => {
    const position = ArpeggioPosition.generate(maj, a, CAGEDArpeggioPosition.ePosition);
    // The frets go from the low to the high E string. The lowest is 4, the C♯ on the A string,
    // although the root is at fret 5.
    expect(position).toMatchObject({ frets: [[5], [4, 7], [7], [6], [5], [5]], lowestFret: 4, rank: 400 });
    const dominant = ArpeggioPosition.generate(
      DominantChordType.dom7,
      a,
      TwoOctavesArpeggioPosition.eStringPosition,
    );
    expect(dominant?.rank).toBe(200_000 + 400 + 300);
  });

  test('are missing where the neck or the hand ends', () => {
    const { eStringPosition } = OneOctaveArpeggioPosition;
    // The ninth is 14 semitones above the root, which is more than the one octave of this
    // position.
    expect(ArpeggioPosition.generate(DominantChordType.dom9, a, eStringPosition)).toBeUndefined();
    // From A at fret 7 of the D string, two octaves lead up to fret 17 of the high E string.
    expect(ArpeggioPosition.generate(maj, a, TwoOctavesArpeggioPosition.dStringPosition)).toBeUndefined();
  });

  test('belong to their own chord type, family, system and position', () => {
    const position = ArpeggioPosition.generate(maj, a, CAGEDArpeggioPosition.ePosition) as ArpeggioPosition;
    const values = [
      ...ChordType.values,
      ...MajorChordType.values,
      ...ArpeggioSystemType.values,
      ...ArpeggioSystemType.all,
    ];
    expect(values.filter(value => value.matchesArpeggio(position))).toEqual([
      ChordType.major,
      maj,
      ArpeggioSystemType.caged,
      CAGEDArpeggioPosition.ePosition,
    ]);
  });
});
