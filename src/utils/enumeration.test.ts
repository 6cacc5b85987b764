/*
 * Checks, on a small sample enumeration, that members get their index and names and can be looked
 * up by text or by name.
 */
import { expect, test } from 'vitest';
import { Enumeration, enumerate, memberFromName, memberFromText } from './enumeration';

class Colour extends Enumeration {
  static readonly red = new Colour('#f00');
  static readonly blue = new Colour('#00f');
  /**
   * Must follow the members: static fields are set in source order, so a colour declared below
   * would get no index or name.
   */
  static readonly values = enumerate('Colour', Colour);

  private constructor(readonly code: string) {
    super();
  }
}

test('enumeration members have an index, a name and a text form', () => {
  expect(Colour.values).toEqual([Colour.red, Colour.blue]);
  expect([Colour.blue.index, Colour.blue.memberName, Colour.blue.typeName]).toEqual([1, 'blue', 'Colour']);
  expect(`${Colour.red}`).toBe('Colour.red');
});

test('an enumeration member can be found by its text, such as "Colour.red", and by its name, such as "red"', () => {
  expect(memberFromText(Colour.values, 'Colour.blue')).toBe(Colour.blue);
  expect(memberFromText(Colour.values, 'blue')).toBeUndefined();
  expect(memberFromName(Colour.values, 'red')).toBe(Colour.red);
});
