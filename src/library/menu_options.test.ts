/*
 * Runs the same checks on whatever the menu module exports, so a new option list is covered
 * automatically.
 */
import { expect, test } from 'vitest';
import * as menus from './menu_options';

test.each(Object.entries(menus))(
  'the menu options `%s` contain each value once',
  (_, groups: readonly menus.OptionGroup[]) => {
    const values = groups.flatMap(group => group.values);
    expect(values.length).toBeGreaterThan(0);
    expect(new Set(values).size).toBe(values.length);
  },
);
