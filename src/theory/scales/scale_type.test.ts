import { expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { MusicNote } from '../notes/music_note';
import { BebopScale, DiatonicScale, PentatonicScale, ScaleType } from './scale_type';

const allScales = ScaleType.values.flatMap(family => family.subTypes);

test('each scale belongs to one family, and they are ranked in their order', () => {
  expect(new Set(allScales).size).toBe(allScales.length);
  expect(String(ScaleType.values[6])).toBe('ScaleType.bebob');
  expect(allScales.every(scale => scale.rank === 100 * scale.family.index + scale.index)).toBe(true);
  expect(allScales.every(scale => scale.family.subTypes.includes(scale))).toBe(true);
});

test('every scale rises from its root and holds its chord tones in order', () => {
  for (const { intervals, chordTones } of allScales) {
    const pitches = Array.from(intervals, interval => interval.realIndex);
    expect(pitches[0]).toBe(0);
    expect(pitches).toEqual(pitches.toSorted((a, b) => a - b));
    expect([...intervals].filter(interval => chordTones.has(interval))).toEqual([...chordTones]);
  }
});

test('a scale is named by its key and its name in small letters', () => {
  expect(BebopScale.bebopMajor.title(texts, MusicNote.c)).toBe('C bebop major');
  expect(PentatonicScale.majorPentatonic.subtitle(texts, MusicNote.bFlat)).toBe('B♭ major pentatonic');
  expect(DiatonicScale.minor.title(texts, MusicNote.a)).toBe('A minor');
});
