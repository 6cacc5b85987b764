import { createElement } from 'react';
import { describe, expect, test } from 'vitest';
import type { LibraryControl } from '../bar/library_control';
import { type LibraryTourStop, tourStops } from './library_tour';

describe('the tour', () => {
  const control = (stop?: LibraryTourStop, basic = false): LibraryControl => ({
    id: stop ?? 'hints',
    control: createElement('i'),
    basic,
    ...(stop && { stop }),
  });
  const hints = control(undefined, true);
  const favorite = control('favorite');

  test.each<[string, LibraryControl[], LibraryControl[], string]>([
    [
      'sorting, where a page can be sorted',
      [control('root'), control('palette'), control('filters'), control('sort'), control('presets')],
      [hints, favorite],
      'root presets toggles powerUser palette filters sort favorite',
    ],
    [
      'the dice and the chords of progressions',
      [
        control('root'),
        control('palette'),
        control('filters'),
        control('progressionChords'),
        control('presets'),
      ],
      [hints, control('random', true), favorite],
      'root presets toggles random powerUser palette filters progressionChords favorite',
    ],
    ['what every page has', [], [], 'powerUser favorite'],
  ])('explains %s', (_, menus, cosmetics, stops) => {
    expect(tourStops(menus, cosmetics).join(' ')).toBe(stops);
  });
});
