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

it('translations may differ from English in word order, plural forms and emphasis', () => {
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
  ['an unknown key', 'de', { exot: 'Beenden?' }, 'the English texts have no such key'],
  ['a text in the wrong file', 'de', { right: 'Richtig!' }, 'belongs in lessons/quiz.json'],
  ['an empty text', 'de', { exit: '' }, 'is empty'],
  [
    'a missing paragraph break',
    'de',
    { notSaved: 'Nichts ist gespeichert. Versuch es noch einmal.' },
    'paragraph breaks',
  ],
  ['an unsupported argument type', 'de', { best: 'Bestwert: {best, date}' }, "can't be parsed"],
  ['an unknown argument', 'de', { best: 'Bestwert: {bset, number}' }, 'unknown argument {bset}'],
  ['a missing argument', 'de', { best: 'Bestwert' }, 'lacks the argument {best}'],
  ['an argument that English lacks', 'de', { exit: '{name} beenden?' }, 'unknown argument {name}'],
  ['an unclosed brace', 'de', { best: 'Bestwert: {best, number' }, "can't be parsed"],
  ['a doubled apostrophe', 'fr', { exit: "Quitter l''exercice ?" }, 'has doubled apostrophes'],
  ['an unknown tag', 'de', { note: 'Welche <bold>Note</bold> ist <question/>' }, 'unknown tag <bold>'],
  ['an unclosed tag', 'de', { note: 'Welche <b>Note<b> ist <question/>' }, "<b>, <b> isn't closed"],
  [
    'tags closed in the wrong order',
    'de',
    { note: 'Welche <b><i>Note</b></i> ist <question/>' },
    '</b> has no opening tag',
  ],
  [
    'an option for an unknown name',
    'de',
    {
      within:
        '{included, plural, other {}} {name, select, Tritone {der} 2thInversion {die} Octave {die} other {}}',
    },
    '"Octave" is not a name in this language',
  ],
  [
    'a missing question mark badge',
    'de',
    { note: 'Welche <b>Note</b> ist das?' },
    'needs <question/> as often',
  ],
  [
    'other emphasis than English in a title',
    'de',
    { setupThemeTitle: 'Wähle dein <b>Design</b>' },
    'needs <hl> as often',
  ],
  [
    'a missing Russian plural form',
    'ru',
    { steps: '{name}: {count, plural, one {#} other {#}}' },
    'lacks the plural form "few"',
  ],
  [
    'a missing Arabic plural form',
    'ar',
    { steps: '{name}: {count, plural, one {خطوة} two {خطوتان} other {# خطوة}}' },
    'lacks the plural form "few"',
  ],
  [
    'a count without plural forms',
    'ru',
    { steps: '{count, number} шагов: {name}' },
    'the word after {count} needs plural forms',
  ],
  [
    'a plural form that the language lacks',
    'ja',
    { steps: '{name}{count, plural, one {#} other {#}}' },
    'has no plural form "one"',
  ],
])('a translation with %s is reported as a mistake', (_, locale, texts, problem) => {
  expect(problemsOf(locale, texts).join('\n')).toContain(problem);
});

it('translated names such as "tritone" must start with a small letter, except in German', () => {
  const problems = (locale: string, tritone: string) =>
    compareTexts(locale, new Map([['chord_names', { tritone }]]), english).problems;
  expect(problems('es', 'Tritono').join()).toContain('must start with a small letter');
  expect([...problems('es', 'tritono'), ...problems('de', 'Tritonus')]).toEqual([]);
});

it('a file with translations is rejected if it contains the same translation key twice', () => {
  expect(parseMessages('{"yes": "Say \\"yes\\": yes", "no": "No"}')).toEqual({
    yes: 'Say "yes": yes',
    no: 'No',
  });
  expect(() => parseMessages('{"yes": "Yes", "no": "No", "yes": "Yeah"}')).toThrow(
    'the key yes occurs twice',
  );
});
