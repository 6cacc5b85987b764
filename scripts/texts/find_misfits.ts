/**
 * Opens every page and a sample of chapters, recaps and questions in a language, on usual, narrow and low phones and
 * with large letters, and prints what is cut, overlaps, is broken, too small or lacks its glyph: `npm run misfits -- de`.
 */
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { Lesson } from '../../src/lessons/lesson';
import { findBrowser } from '../browser/find_browser';
import { lessonsNamed } from './lesson_parts';
import { WatchedTexts } from './watched_texts';

const { values: options, positionals } = parseArgs({
  options: { all: { type: 'boolean', default: false } },
  allowPositionals: true,
});
const [language = '', ...names] = positionals;
// A page whose texts can't be read stays empty, and nothing in it is cut.
await WatchedTexts.load(language);

const sizes = [
  { width: 412, height: 915, letters: 100 },
  { width: 360, height: 740, letters: 100 },
  { width: 412, height: 915, letters: 130 },
  { width: 360, height: 740, letters: 130 },
  { width: 360, height: 640, letters: 100 },
  { width: 640, height: 360, letters: 100 },
];

const pages =
  'learn profile library chords arpeggios scales progressions daily settings changelog account deletion reset login email password withoutAccount welcome setup';

/** A lesson's beginning, recap and quizzes, and all its chapters or another one in each lesson. */
function addressesIn(lesson: Lesson): string[] {
  const chapters = lesson.chapterIds({ localeName: language }).map((_, index) => `/${index + 1}`);
  const shown = options.all ? chapters : chapters.slice(lesson.index % chapters.length).slice(0, 1);
  const questions = lesson.quizTypes.map(type => `/${type.memberName}/hard/${lesson.index}`);
  return ['', ...shown, '/recap', ...questions].map(part => `${lesson.memberName}${part}`);
}

const lessons = names.length
  ? lessonsNamed(names)
  : Lesson.values.filter(({ index }) => options.all || index % 3 === 0);
const addresses = [...(names.length ? [] : pages.split(' ')), ...lessons.flatMap(addressesIn)];

const server = await createServer({
  cacheDir: '.cache/vite_misfits',
  server: { port: 0, host: '127.0.0.1' },
  logLevel: 'error',
});
await server.listen();
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const context = await browser.newContext({ hasTouch: true, isMobile: true, reducedMotion: 'reduce' });
  const page = await context.newPage();
  const start = new URL(`tests/pages/any_page.html#${language}/learn`, server.resolvedUrls?.local[0]);
  await page.goto(start.href, { timeout: 120_000 });

  /** What was found, with the sizes and the addresses. */
  const found = new Map<string, { sizes: Set<string>; addresses: Set<string> }>();
  for (const address of addresses) {
    let quiet = 200;
    await page.evaluate(`location.hash = '${language}/${address}'`);
    for (const { width, height, letters } of sizes) {
      await page.setViewportSize({ width, height });
      const misfits: string[] = await page.evaluate(`(async () => {
        document.documentElement.style.fontSize = '${letters}%';
        const { whenSettled, findMisfits } = await import('/scripts/texts/misfits.ts');
        await whenSettled(${quiet});
        return findMisfits('${language}');
      })()`);
      quiet = 50;
      for (const misfit of misfits) {
        const entry = found.get(misfit) ?? { sizes: new Set(), addresses: new Set() };
        found.set(misfit, entry);
        entry.sizes.add(`${width} x ${height}${letters === 100 ? '' : ` at ${letters} %`}`);
        entry.addresses.add(`#${language}/${address}`);
      }
    }
  }
  for (const [misfit, { sizes, addresses }] of [...found].sort()) {
    const [first, ...others] = addresses;
    const more = others.length ? ` and ${others.length} more` : '';
    console.log(`${misfit.replace(/\s+/g, ' ')}\n  ${[...sizes].join(', ')}  ${first}${more}`);
  }
  console.log(`${addresses.length} addresses, ${found.size} findings`);
} finally {
  await browser.close();
  await server.close();
}
