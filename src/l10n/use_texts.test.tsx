import { text } from 'node:stream/consumers';
import { prerenderToNodeStream } from 'react-dom/static';
import { expect, it } from 'vitest';
import { TextsProvider, useLessonTexts, useTexts } from './use_texts';

const Yes = () => useTexts().yes;
const Answer = () => useLessonTexts().pageLessonQuizSame;

it.each([
  ['ru', 'Да'],
  ['a language without texts', 'Yes'],
])('gives the pages in it the texts of %s', async (language, expected) => {
  const page = (
    <TextsProvider language={language}>
      <Yes />
    </TextsProvider>
  );
  const { prelude } = await prerenderToNodeStream(page);
  expect(await text(prelude)).toContain(expected);
});

it('leaves pages outside a provider in English', async () => {
  const { prelude } = await prerenderToNodeStream(<Yes />);
  expect(await text(prelude)).toBe('Yes');
});

it('waits for the texts of lessons', async () => {
  const { prelude } = await prerenderToNodeStream(
    <TextsProvider language="zh_Hans">
      <Answer />
    </TextsProvider>,
  );
  expect(await text(prelude)).toContain('相同');
});
