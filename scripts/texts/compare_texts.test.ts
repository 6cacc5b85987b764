import { expect, it } from 'vitest';
import { compareTexts } from './compare_texts';
import { type Messages, parseMessages } from './message_files';

const english = new Map<string, Messages>([
  [
    'quiz',
    {
      exit: 'Exit?',
      best: 'Best: {best, number}',
      steps: '{count, plural, one {# step} other {# steps}} of {name}',
      within: 'It {included, plural, =0 {is <b>NOT</b>} other {is}} part of <i>{name}</i>',
      note: 'Which <b>note</b> is <question/>',
      setupThemeTitle: 'Pick your <hl>theme</hl>',
      notSaved: 'Nothing is saved.\n\nTry again.',
    },
  ],
  ['lessons/quiz', { right: 'Right!' }],
  ['chord_names', { tritone: 'tritone', enumChordInversionTitle: '{number}th inversion' }],
]);

const problemsOf = (locale: string, texts: Record<string, string>) =>
  compareTexts(locale, new Map([['quiz', texts]]), english).problems;

it('accepts texts that differ from English in what a language may choose', () => {
  const russian = {
    steps: '{name}: {count, plural, one {# шаг} few {# шага} other {# шагов}}',
    within: '<i>{name}</i>: {included, plural, =0 {не входит} other {входит}}',
    note: "Какая l'<i>нота</i> <question/>",
  };
  const { problems, missing } = compareTexts('ru', new Map([['quiz', russian]]), english);
  expect(problems).toEqual([]);
  expect([...missing.values()].map(texts => Object.keys(texts))).toEqual([
    ['exit', 'best', 'setupThemeTitle', 'notSaved'],
    ['right'],
    ['tritone', 'enumChordInversionTitle'],
  ]);
  expect(problemsOf('ja', { steps: '{name} {count, plural, other {#}}' })).toEqual([]);
  expect(problemsOf('tr', { steps: '{name}: {count, number} adım' })).toEqual([]);
  expect(problemsOf('ru', { steps: '{name}, шагов: {count, number}' })).toEqual([]);
  expect(compareTexts('en', english, english).problems).toEqual([]);
});

it.each([
  ['a key', 'de', { exot: 'Beenden?' }, 'no such key in English'],
  ['the file', 'de', { right: 'Richtig!' }, 'belongs into lessons/quiz.json'],
  ['an empty text', 'de', { exit: '' }, 'is empty'],
  ['a paragraph', 'de', { notSaved: 'Nichts ist gespeichert. Versuch es noch einmal.' }, 'paragraph breaks'],
  ['a form of arguments', 'de', { best: 'Bestwert: {best, date}' }, "can't be read"],
  ['an argument', 'de', { best: 'Bestwert: {bset, number}' }, 'unknown argument {bset}'],
  ['an argument left out', 'de', { best: 'Bestwert' }, 'lacks the argument {best}'],
  ['an argument of a plain text', 'de', { exit: '{name} beenden?' }, 'unknown argument {name}'],
  ['a brace', 'de', { best: 'Bestwert: {best, number' }, "can't be read"],
  ['a quotation', 'fr', { exit: "Quitter l''exercice ?" }, 'needs no quoting'],
  ['a tag name', 'de', { note: 'Welche <bold>Note</bold> ist <question/>' }, 'unknown tag <bold>'],
  ['a closing tag', 'de', { note: 'Welche <b>Note<b> ist <question/>' }, "<b>, <b> isn't closed"],
  ['the order of tags', 'de', { note: 'Welche <b><i>Note</b></i> ist <question/>' }, '</b> closes nothing'],
  [
    'a choice by a name',
    'de',
    {
      within:
        '{included, plural, other {}} {name, select, Tritone {der} 2thInversion {die} Octave {die} other {}}',
    },
    '"Octave" is no name in this language',
  ],
  ['a badge', 'de', { note: 'Welche <b>Note</b> ist das?' }, 'needs <question/> as often'],
  ['a fixed tag', 'de', { setupThemeTitle: 'Wähle dein <b>Design</b>' }, 'needs <hl> as often'],
  [
    'a plural form left out',
    'ru',
    { steps: '{name}: {count, plural, one {#} other {#}}' },
    'lacks the plural form "few"',
  ],
  [
    'an Arabic plural',
    'ar',
    { steps: '{name}: {count, plural, one {خطوة} two {خطوتان} other {# خطوة}}' },
    'lacks the plural form "few"',
  ],
  ['a count', 'ru', { steps: '{count, number} шагов: {name}' }, 'the word after {count} needs plural forms'],
  [
    'a foreign plural form',
    'ja',
    { steps: '{name}{count, plural, one {#} other {#}}' },
    'has no plural form "one"',
  ],
])('finds %s broken', (_, locale, texts, problem) => {
  expect(problemsOf(locale, texts).join('\n')).toContain(problem);
});

it('wants names as they stand inside a sentence', () => {
  const problems = (locale: string, tritone: string) =>
    compareTexts(locale, new Map([['chord_names', { tritone }]]), english).problems;
  expect(problems('es', 'Tritono').join()).toContain('with a small letter');
  expect([...problems('es', 'tritono'), ...problems('de', 'Tritonus')]).toEqual([]);
});

it('refuses a file with the same key twice', () => {
  expect(parseMessages('{"yes": "Say \\"yes\\": yes", "no": "No"}')).toEqual({
    yes: 'Say "yes": yes',
    no: 'No',
  });
  expect(() => parseMessages('{"yes": "Yes", "no": "No", "yes": "Yeah"}')).toThrow('yes stands in it twice');
});
