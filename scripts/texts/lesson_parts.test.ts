import { expect, it } from 'vitest';
import { Lesson } from '../../src/lessons/lesson';
import { lessonParts } from './lesson_parts';
import { WatchedTexts } from './watched_texts';

it('a lesson can be converted to plain text, with a list of the translation keys it uses', async () => {
  const watched = await WatchedTexts.load('en');
  const keys = new Set<string>();
  const parts = await lessonParts(Lesson.basicOpenChords, 'en');
  const lines = parts.flatMap(({ write }) =>
    write(text => {
      const { words, uses } = watched.toWords(text);
      for (const { key } of uses) keys.add(key);
      return words;
    }),
  );
  expect(lines).toEqual(
    expect.arrayContaining([
      '# basicOpenChords: Open chords',
      '\n## 6. A major and minor',
      '▦ x 0 2 2 1 0 (x R 5 R ♭3 5)',
      '▭ A C♯ E · A major',
    ]),
  );
  // `keys` also contains texts that the app inserts into other texts, such as `enumMajorChordTypeMaj`.
  expect([...keys]).toEqual(expect.arrayContaining(['lessonBasicOpenChordsTitle', 'enumMajorChordTypeMaj']));
});
