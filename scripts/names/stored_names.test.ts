import { expect, test } from 'vitest';
import { namesInCode } from './names_in_code';
import { compareNames } from './stored_names';

const some = (names: readonly string[]) =>
  `${names.slice(0, 5).join(', ')}${names.length > 5 ? ` and ${names.length - 5} more` : ''}`;

test('the code still knows every name under which learners have something stored', () => {
  const { lost, added } = compareNames(namesInCode());
  expect(
    lost.length,
    `Learners would lose what is stored as: ${some(lost)}. Give it the old name back, whatever it is called on screen. ` +
      'Only what is given up for good may be taken out of scripts/names/stored_names.txt, by hand',
  ).toBe(0);
  expect(
    added.length,
    `Not on the list of stored names yet: ${some(added)}. Once learners have them, they can't change any more. ` +
      'If they are right, run `npm run names`',
  ).toBe(0);
});
