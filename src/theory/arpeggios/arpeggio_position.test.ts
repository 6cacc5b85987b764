import { expect, test } from 'vitest';
import { ChordType, DominantChordType, MajorChordType } from '../chords/chord_type';
import { MusicNote } from '../notes/music_note';
import { ArpeggioPosition } from './arpeggio_position';
import {
  ArpeggioSystemType,
  CAGEDArpeggioPosition,
  OneOctaveArpeggioPosition,
  TwoOctavesArpeggioPosition,
} from './arpeggio_system_type';

const { a } = MusicNote;
const { maj } = MajorChordType;

test('arpeggios are sorted by system (such as CAGED), then by lowest fret, then by chord type', () => {
  const position = ArpeggioPosition.generate(maj, a, CAGEDArpeggioPosition.ePosition);
  expect(position).toMatchObject({ frets: [[5], [4, 7], [7], [6], [5], [5]], lowestFret: 4, rank: 400 });
  const dominant = ArpeggioPosition.generate(
    DominantChordType.dom7,
    a,
    TwoOctavesArpeggioPosition.eStringPosition,
  );
  expect(dominant?.rank).toBe(200_000 + 400 + 300);
});

test('ArpeggioPosition.generate returns undefined if the arpeggio does not fit at the position', () => {
  const { eStringPosition } = OneOctaveArpeggioPosition;
  expect(ArpeggioPosition.generate(DominantChordType.dom9, a, eStringPosition)).toBeUndefined();
  expect(ArpeggioPosition.generate(maj, a, TwoOctavesArpeggioPosition.dStringPosition)).toBeUndefined();
});

test('the library finds an arpeggio by chord type, family, position or system (such as CAGED)', () => {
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

test('arpeggio positions are sorted by system (such as CAGED), then by their order in this system', () => {
  expect(ArpeggioSystemType.all.map(({ rank }) => rank).join(' ')).toBe(
    '0 1 2 3 4 100 101 102 103 200 201 202 203 300',
  );
});
