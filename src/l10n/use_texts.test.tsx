import { text } from 'node:stream/consumers';
import { lessons } from 'virtual:texts';
import { prerenderToNodeStream } from 'react-dom/static';
import { expect, it, vi } from 'vitest';
import { forgetFailures } from '../utils/load_once';
import { TextsProvider, useLessonTexts, useTexts } from './use_texts';

const Yes = () => useTexts().yes;
const Answer = () => useLessonTexts().pageLessonQuizSame;

it.each([
  ['ru', 'Да'],
  ['an unsupported language', 'Yes'],
])('TextsProvider provides the texts of the language "%s"', async (language, expected) => {
  const page = (
    <TextsProvider language={language}>
      <Yes />
    </TextsProvider>
  );
  const { prelude } = await prerenderToNodeStream(page);
  expect(await text(prelude)).toContain(expected);
});

it('useTexts returns English texts outside a TextsProvider', async () => {
  const { prelude } = await prerenderToNodeStream(<Yes />);
  expect(await text(prelude)).toBe('Yes');
});

it('useLessonTexts suspends the component until the lesson texts are loaded', async () => {
  const { prelude } = await prerenderToNodeStream(
    <TextsProvider language="zh_Hans">
      <Answer />
    </TextsProvider>,
  );
  expect(await text(prelude)).toContain('相同');
});

it('useLessonTexts loads the lesson texts again after "Try again" if a download failed', async () => {
  const download = vi.spyOn(lessons, 'en').mockRejectedValue(new Error('offline'));
  const render = async () => {
    const page = (
      <TextsProvider language="de">
        <Answer />
      </TextsProvider>
    );
    const { prelude } = await prerenderToNodeStream(page, { onError: () => {} });
    return text(prelude);
  };
  expect(await render()).not.toContain('Gleich');

  download.mockRestore();
  forgetFailures();
  expect(await render()).toContain('Gleich');
});
