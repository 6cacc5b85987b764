/*
 * Checks compareTexts against a small English catalogue with one area, which holds a plain text,
 * arguments, plurals and tags. One test passes translations that differ from English in permitted
 * ways, and English itself. The table then breaks one rule a row and looks for the words of the
 * problem that should be reported.
 */
import { expect, it } from 'vitest';
import { compareTexts } from './compare_texts';

/**
 * The reference for all cases. `steps` counts something, while `within` has only exact forms and
 * `other`, so it acts as a switch. `setupThemeTitle` is the one key here whose tags are fixed.
 */
const english = new Map([
  [
    'quiz',
    {
      exit: 'Exit?',
      best: 'Best: {best, number}',
      steps: '{count, plural, one {# step} other {# steps}} of {name}',
      within: 'It {included, plural, =0 {is <b>NOT</b>} other {is}} part of <i>{name}</i>',
      note: 'Which <b>note</b> is <question/>',
      setupThemeTitle: 'Pick your <hl>theme</hl>',
    },
  ],
]);

/**
 * Puts the texts into the area `quiz`, because compareTexts looks up the English text by area and
 * key.
 */
const problemsOf = (locale: string, texts: Record<string, string>) =>
  compareTexts(locale, new Map([['quiz', texts]]), english).problems;

it('accepts texts that differ from English in what a language may choose', () => {
  const russian = {
    steps: '{name}: {count, plural, one {# шаг} few {# шага} other {# шагов}}',
    within: '<i>{name}</i>: {included, plural, =0 {не входит} other {входит}}',
    note: "Какая l'<i>нота</i> <question/>",
  };
  // Three of the six English texts are given, so 6 - 3 = 3 are missing, which is no problem in
  // itself. The Russian `within` needs no "few", as it is a switch, and `note` may mark its word
  // with another tag.
  expect(compareTexts('ru', new Map([['quiz', russian]]), english)).toEqual({ problems: [], missing: 3 });
  expect(problemsOf('ja', { steps: '{name} {count, plural, other {#}}' })).toEqual([]);
  expect(compareTexts('en', english, english)).toEqual({ problems: [], missing: 0 });
});

it.each([
  ['a key', 'de', { exot: 'Beenden?' }, 'no such key in English'],
  ['an argument', 'de', { best: 'Bestwert: {bset, number}' }, 'unknown argument {bset}'],
  ['an argument left out', 'de', { best: 'Bestwert' }, 'lacks the argument {best}'],
  ['an argument of a plain text', 'de', { exit: '{name} beenden?' }, 'unknown argument {name}'],
  ['a brace', 'de', { best: 'Bestwert: {best, number' }, "can't be read"],
  ['a quotation', 'fr', { exit: "Quitter l''exercice ?" }, 'needs no quoting'],
  ['a tag name', 'de', { note: 'Welche <bold>Note</bold> ist <question/>' }, 'unknown tag <bold>'],
  ['a closing tag', 'de', { note: 'Welche <b>Note<b> ist <question/>' }, "<b>, <b> isn't closed"],
  ['the order of tags', 'de', { note: 'Welche <b><i>Note</b></i> ist <question/>' }, '</b> closes nothing'],
  ['a badge', 'de', { note: 'Welche <b>Note</b> ist das?' }, 'needs <question/> as often'],
  ['a fixed tag', 'de', { setupThemeTitle: 'Wähle dein <b>Design</b>' }, 'needs <hl> as often'],
  [
    'a plural form left out',
    'ru',
    { steps: '{name}: {count, plural, one {#} other {#}}' },
    'lacks the plural form "few"',
  ],
  [
    'a foreign plural form',
    'ja',
    { steps: '{name}{count, plural, one {#} other {#}}' },
    'has no plural form "one"',
  ],
])('finds %s broken', (_, locale, texts, problem) => {
  // Looks for a part of the joined problems, because one mistake can cause several: `{bset,
  // number}` is an unknown argument and also leaves out {best}.
  expect(problemsOf(locale, texts).join('\n')).toContain(problem);
});
