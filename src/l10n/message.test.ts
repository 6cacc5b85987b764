import { describe, expect, it } from 'vitest';
import { readMessage } from '../../scripts/texts/read_message';
import { capitalize } from './casing';
import { type Argument, formatMessage } from './message';

const format = (language: string, text: string, values: Record<string, Argument>) =>
  formatMessage(readMessage(text, Object.keys(values)), Object.values(values), language);

describe('a text with plural forms, options and nested tags', () => {
  const texts = {
    en: '<hl>{count, plural, =0 {no} other {#}} <b>{kind, select, chord {{count, plural, one {chord} other {chords}}} other {others}}</b></hl> for {name}',
    ru: 'для {name}: <hl>{count, plural, =0 {нет} other {#}} <b>{kind, select, chord {{count, plural, one {аккорд} few {аккорда} other {аккордов}}} other {других}}</b></hl>',
    ko: '{name}의 <hl><b>{kind, select, chord {코드} other {기타}}</b> {count, plural, =0 {없음} other {#개}}</hl>',
  };

  it.each([
    ['en', 0, 'chord', '<hl>no <b>chords</b></hl> for Am'],
    ['en', 1, 'chord', '<hl>1 <b>chord</b></hl> for Am'],
    ['en', 1200, 'scale', '<hl>1200 <b>others</b></hl> for Am'],
    ['ru', 0, 'chord', 'для Am: <hl>нет <b>аккордов</b></hl>'],
    ['ru', 21, 'chord', 'для Am: <hl>21 <b>аккорд</b></hl>'],
    ['ru', 22, 'chord', 'для Am: <hl>22 <b>аккорда</b></hl>'],
    ['ru', 11, 'chord', 'для Am: <hl>11 <b>аккордов</b></hl>'],
    ['ko', 0, 'chord', 'Am의 <hl><b>코드</b> 없음</hl>'],
    ['ko', 2, 'scale', 'Am의 <hl><b>기타</b> 2개</hl>'],
  ] as const)('plural forms are correct in %s for the number %i', (language, count, kind, expected) => {
    expect(format(language, texts[language], { count, kind, name: 'Am' })).toBe(expected);
  });
});

it.each([
  ['ar', '{n, plural, zero {none} one {one} other {#}}', [0, 1, 2, 3, 11], ['none', 'one', '2', '3', '11']],
  // If an Arabic text has no form for 2 (`two`), the form for 3 to 10 (`few`) is used.
  ['ar', '{n, plural, few {few} other {other}}', [2, 3, 11], ['few', 'few', 'other']],
  // Korean has no plural forms, but a text can still have a separate form for exactly 1.
  ['ko', '{n, plural, one {one} other {other}}', [0, 1, 2], ['other', 'one', 'other']],
  ['pt', '{n, plural, one {dia} other {dias}}', [0, 1, 2], ['dia', 'dia', 'dias']],
])('the language %s selects the correct plural forms of "%s"', (language, text, counts, forms) => {
  expect(counts.map(n => format(language, text, { n }))).toEqual(forms);
});

describe('a name as an argument', () => {
  it.each([
    ['es', '{scale}: <b>qué intervalo</b>', 'pentatónica mayor', 'Pentatónica mayor: <b>qué intervalo</b>'],
    ['tr', '<b>{scale}</b> modu', 'iyonyen', '<b>İyonyen</b> modu'],
    ['es', 'Es así. ¿{scale} o no?', 'mayor', 'Es así. ¿Mayor o no?'],
    ['ja', '{scale}コード', 'sus4', 'sus4コード'],
    [
      'de',
      'Zum Beispiel z. B. {scale}, 2. {scale}',
      'große Terz',
      'Zum Beispiel z. B. große Terz, 2. große Terz',
    ],
  ])('names have capitals only at the start of a sentence (%s: "%s")', (language, text, small, expected) => {
    const capital = capitalize(small, language);
    expect(format(language, text, { scale: { small, capital } })).toBe(expected);
  });

  it.each([
    ['fr', 'Triton', 'triton', 'le'],
    ['en', 'Minor7♭5', 'minor 7♭5', 'le'],
    ['en', 'Minor7♭5', 'minor 7♯5', 'la'],
    ['en', 'Locrian♮6', 'Locrian ♮6', 'le'],
    ['en', 'MinorMajor7', 'minor/major 7', 'le'],
    ['tr', 'İyonyen', 'iyonyen', 'le'],
    ['ja', 'm7', 'M7', 'la'],
  ])('a name selects the matching option (%s: option %s, name "%s")', (language, option, small, article) => {
    expect(
      format(language, `{chord, select, ${option} {le} other {la}}`, { chord: { small, capital: '' } }),
    ).toBe(article);
  });
});

it('values that are inserted into a translated text can contain apostrophes, tags and braces', () => {
  expect(format('fr', "l'<b>{name}</b> d'{name}", { name: "'<i>{x}" })).toBe("l'<b>'<i>{x}</b> d''<i>{x}");
});
