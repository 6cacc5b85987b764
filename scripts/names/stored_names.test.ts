/*
 * Compares the names collected from the code with the stored list and fails on a difference in
 * either direction. A lost name fails first; a new one fails until it is added to the list.
 */
import { expect, test } from 'vitest';
import { namesInCode } from './names_in_code';
import { compareNames } from './stored_names';

/**
 * Keeps the messages short: of seven names it shows five "and 2 more".
 */
const some = (names: readonly string[]) =>
  `${names.slice(0, 5).join(', ')}${names.length > 5 ? ` and ${names.length - 5} more` : ''}`;

test('names of stored data, such as settings and database columns, are never removed from the code', () => {
  const { lost, added } = compareNames(namesInCode());
  expect(
    lost.length,
    `Learners would lose the data stored under these names: ${some(lost)}. Restore the old names in the code. ` +
      'Remove a name from scripts/names/stored_names.txt only if its data is no longer needed',
  ).toBe(0);
  expect(
    added.length,
    `New stored names: ${some(added)}. They can't be changed after the next release. ` +
      'If the names are final, run `npm run names` to add them to the list',
  ).toBe(0);
});
