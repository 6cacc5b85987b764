/**
 * Finds texts that don't fit on their page: `npm run misfits -- de`. Opens all pages and some chapters, recaps and
 * questions in one language, on phones of several sizes and with large text. Prints texts that are cut off, overlap,
 * are too small, are divided inside a word, or contain letters that no font has.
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
// Throws an error if the texts can't be loaded. Otherwise, all pages would be empty and seem to have no mistakes.
await WatchedTexts.load(language);

const sizes = [
  { width: 412, height: 915, textPercent: 100 },
  { width: 360, height: 740, textPercent: 100 },
  { width: 412, height: 915, textPercent: 130 },
  { width: 360, height: 740, textPercent: 130 },
  { width: 360, height: 640, textPercent: 100 },
  { width: 640, height: 360, textPercent: 100 },
];

const pages =
  'learn profile library chords arpeggios scales progressions daily settings changelog account deletion reset login email password withoutAccount welcome setup';

/** Returns the addresses of a lesson's chapters, recap and questions. Without `--all`, includes only one chapter. */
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

  /** Screen sizes and addresses at which each problem occurs. The keys are the problems, such as "cut: Settings". */
  const found = new Map<string, { sizes: Set<string>; addresses: Set<string> }>();
  for (const address of addresses) {
    let quietMs = 200;
    await page.evaluate(`location.hash = '${language}/${address}'`);
    for (const { width, height, textPercent } of sizes) {
      await page.setViewportSize({ width, height });
      const misfits: string[] = await page.evaluate(`(async () => {
        document.documentElement.style.fontSize = '${textPercent}%';
        const { whenSettled, findMisfits } = await import('/scripts/texts/misfits.ts');
        await whenSettled(${quietMs});
        return findMisfits('${language}');
      })()`);
      quietMs = 50;
      for (const misfit of misfits) {
        const entry = found.get(misfit) ?? { sizes: new Set(), addresses: new Set() };
        found.set(misfit, entry);
        entry.sizes.add(`${width} x ${height}${textPercent === 100 ? '' : ` at ${textPercent} %`}`);
        entry.addresses.add(`#${language}/${address}`);
      }
    }
  }
  for (const [misfit, { sizes, addresses }] of [...found].sort()) {
    const [first, ...others] = addresses;
    const more = others.length ? ` and ${others.length} more` : '';
    console.log(`${misfit.replace(/\s+/g, ' ')}\n  ${[...sizes].join(', ')}  ${first}${more}`);
  }
  console.log(`${addresses.length} addresses checked, ${found.size} problems found`);
} finally {
  await browser.close();
  await server.close();
}
