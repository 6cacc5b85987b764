/*
 * Guards the scale tables against typing errors by checking properties that hold across them:
 * order, spelling, family links and step patterns. The scales are collected through their
 * families, so a scale that belongs to no family is not covered. The step patterns are written out
 * separately from the formulas, which makes the two sources check each other.
 */
import { expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { MusicNote } from '../notes/music_note';
import {
  BebopScale,
  BluesScale,
  DiatonicScale,
  DiminishedScale,
  DoubleHarmonicMajorScale,
  HarmonicMajorScale,
  HarmonicMinorScale,
  MelodicMinorScale,
  PentatonicScale,
  ScaleType,
  type SubScaleType,
  WholeToneScale,
} from './scale_type';

const allScales = ScaleType.values.flatMap(family => family.subTypes);

test('scales are ranked first by family, then by their order in the family', () => {
  // A scale listed in two families would appear twice here and make the set smaller.
  expect(new Set(allScales).size).toBe(allScales.length);
  expect(String(ScaleType.values[6])).toBe('ScaleType.bebob');
  expect(allScales.every(scale => scale.rank === 100 * scale.family.index + scale.index)).toBe(true);
  expect(allScales.every(scale => scale.family.subTypes.includes(scale))).toBe(true);
});

test('the intervals of each scale are sorted by size and start with the root', () => {
  for (const { intervals, chordTones } of allScales) {
    const pitches = Array.from(intervals, interval => interval.realIndex);
    expect(pitches[0]).toBe(0);
    expect(pitches).toEqual(pitches.toSorted((a, b) => a - b));
    // Filtering by the chord tones keeps the order of the intervals, so this fails both for a
    // chord tone outside the scale and for one listed out of order.
    expect([...intervals].filter(interval => chordTones.has(interval))).toEqual([...chordTones]);
  }
});

/**
 * The table below needs these in mode order, which differs from their order of declaration.
 */
const { majorPentatonic, suspendedPentatonic, bluesMinor, bluesMajor, minorPentatonic } = PentatonicScale;
const { bebopMajor, bebopDorian, bebopMelodicMinor, bebopHarmonicMinor, bebopDominant } = BebopScale;

/** Returns the steps of a scale in semitones, including the last step to the octave: "2212221" for major. */
const stepsOf = ({ intervals }: SubScaleType) =>
  Array.from(intervals, ({ realIndex }) => realIndex)
    .map((pitch, degree, pitches) => (pitches[degree + 1] ?? 12) - pitch)
    .join('');

// biome-ignore format: a table reads best one row a line
const modes: [steps: string, scales: readonly SubScaleType[]][] = [
  ['2212221', DiatonicScale.values],
  ['2122221', MelodicMinorScale.values],
  ['2122131', HarmonicMinorScale.values],
  ['2212131', HarmonicMajorScale.values],
  ['1312131', DoubleHarmonicMajorScale.values],
  ['22323', [majorPentatonic, suspendedPentatonic, bluesMinor, bluesMajor, minorPentatonic]],
  ['23223', [PentatonicScale.japanese]],
  ['22332', [PentatonicScale.dominantPentatonic]],
  ['22121121', [bebopMajor]],
  ['21221121', [bebopMelodicMinor]],
  ['21221211', [bebopHarmonicMinor]],
  ['22122111', [bebopDominant]],
  ['21112212', [bebopDorian]],
  ['321132', BluesScale.values],
  ['21212121', DiminishedScale.values],
  ['222222', WholeToneScale.values],
];

test('all modes of a scale have the same steps in the same order, but start at different steps', () => {
  // Mode n moves the first n steps to the end: for dorian, degree 1, "2212221" becomes "212221" +
  // "2".
  const expected = modes.flatMap(([steps, scales]) =>
    scales.map((scale, degree) => [`${scale}`, steps.slice(degree) + steps.slice(0, degree)]),
  );
  // Extra scales on the left still match, so a new scale is checked only once it has a row in the
  // table.
  expect(Object.fromEntries(allScales.map(scale => [`${scale}`, stepsOf(scale)]))).toMatchObject(
    Object.fromEntries(expected),
  );
});

test('seven-note scales use each letter from A to G once, except for the altered scale', () => {
  const doubled = allScales.filter(({ intervals }) => {
    const degrees = new Set(Array.from(intervals, ({ degree }) => degree));
    return intervals.size === 7 && degrees.size < 7;
  });
  // Altered has both ♭9 and ♯9, and both ♭5 and ♯5, so its seven notes cover just five degrees.
  expect(doubled).toEqual([MelodicMinorScale.altered]);
});

test('the full name of a scale consists of its key and its name in lower case', () => {
  expect(BebopScale.bebopMajor.title(texts, MusicNote.c)).toBe('C bebop major');
  expect(PentatonicScale.majorPentatonic.subtitle(texts, MusicNote.bFlat)).toBe('B♭ major pentatonic');
  expect(DiatonicScale.minor.title(texts, MusicNote.a)).toBe('A minor');
});
