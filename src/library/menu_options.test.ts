import { expect, test } from 'vitest';
import {
  arpeggioPositionOptions,
  chordInversionOptions,
  chordPositionOptions,
  chordTypeOptions,
  type OptionGroup,
  progressionBaseScaleOptions,
  progressionCategoryOptions,
  progressionGenreOptions,
  scalePositionOptions,
  scaleTypeOptions,
} from './menu_options';

test.each<[string, readonly OptionGroup[], number, number]>([
  ['chordType', chordTypeOptions, 6, 47],
  ['chordInversion', chordInversionOptions, 6, 6],
  ['chordPosition', chordPositionOptions, 7, 23],
  ['arpeggioPosition', arpeggioPositionOptions, 4, 14],
  ['scaleType', scaleTypeOptions, 10, 51],
  ['scalePosition', scalePositionOptions, 5, 19],
  ['progressionGenre', progressionGenreOptions, 8, 8],
  ['progressionCategory', progressionCategoryOptions, 4, 4],
  ['progressionBaseScale', progressionBaseScaleOptions, 6, 6],
])('the options of the kind %s are all there, under their parents', (_, options, parents, values) => {
  expect(options).toHaveLength(parents);
  expect(new Set(options.flatMap(group => group.values)).size).toBe(values);
});
