/*
 * Checks which items randomChoices offers, regardless of their order, and which one it marks as
 * correct.
 */
import { expect, test } from 'vitest';
import { seededRandomInteger } from '../utils/random';
import { randomChoices } from './choices';

// In the last case, "b" is both right and ignored but is still offered, because `ignore` only
// filters wrong answers.
test.each([
  { items: 'a', right: 'a', count: 4, offered: 'a' },
  { items: 'abc', right: 'b', count: 4, offered: 'abc' },
  { items: 'abc', right: undefined, count: 3, offered: 'abc' },
  { items: 'abcd', right: 'b', count: 4, offered: 'ab', ignored: 'bcd' },
])(
  'randomChoices offers "$offered" from the items "$items", $count at most',
  ({ items, right, count, offered, ignored = '' }) => {
    const choices = randomChoices([...items], right, count, seededRandomInteger(0), {
      ignore: item => ignored.includes(item),
    });
    expect(choices.map(([item]) => item).sort()).toEqual([...offered]);
    expect(choices.find(([, correct]) => correct)?.[0]).toBe(right);
  },
);
