import { createElement } from 'react';
import { expect, test } from 'vitest';
import type { LibraryControl } from '../bar/library_control';
import { type LibraryTourStop, tourStops } from './library_tour';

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
    'the menu for grouping if the page has this menu',
    [control('root'), control('palette'), control('filters'), control('sort'), control('presets')],
    [hints, favorite],
    'root presets toggles powerUser palette filters sort favorite',
  ],
  [
    'the dice button and the chord diagrams of progressions',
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
  ['power-user mode and presets on every page', [], [], 'powerUser favorite'],
])('the tour of a library page explains %s', (_, menus, cosmetics, stops) => {
  expect(tourStops(menus, cosmetics).join(' ')).toBe(stops);
});
