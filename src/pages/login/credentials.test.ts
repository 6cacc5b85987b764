import { expect, test } from 'vitest';
import { englishTexts as texts } from '../../l10n/texts';
import { checkEmail, checkPassword } from './credentials';

test.each([
  ['', texts.pageLoginRequired],
  ['ana', texts.pageLoginInvalidEmail],
  ['ana@localhost', texts.pageLoginInvalidEmail],
  ['ana@example.com ana', texts.pageLoginInvalidEmail],
  [`ana@${'a'.repeat(248)}.com`, texts.pageLoginInvalidEmail],
  ["ana.o'neil+guitar@mail.example.com", undefined],
])('the email address "%s" gives the error text %s', (email, problem) =>
  expect(checkEmail(email, texts)).toBe(problem),
);

test.each([
  ['', texts.pageLoginRequired],
  ['a'.repeat(7), texts.pageLoginPasswordCheck],
  ['a'.repeat(8), undefined],
  ['a'.repeat(64), undefined],
  ['a'.repeat(65), texts.pageLoginPasswordCheck],
  ['🎸'.repeat(7), texts.pageLoginPasswordCheck],
  [`🎸${'a'.repeat(63)}`, undefined],
  ['가'.repeat(24), undefined],
  ['가'.repeat(25), texts.pageLoginPasswordTooLong],
])('the password "%s" gives the error text %s', (password, problem) =>
  expect(checkPassword(password, texts)).toBe(problem),
);
