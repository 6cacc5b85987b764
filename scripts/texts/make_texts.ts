/**
 * Generates the types of all texts from the English texts, so that wrong keys and missing arguments are type errors.
 * `npm run texts -- fr` also lists the texts that French lacks.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { compareTexts } from './compare_texts';
import { argumentsOf } from './message_arguments';
import { isLessonArea, readAreas } from './message_files';

const catalogues = [
  {
    file: new URL('../../src/l10n/app_localizations.ts', import.meta.url),
    ofLessons: false,
    head: `import type { Name } from './name';

/**
 * Translated texts in one language. Texts with arguments are methods. Texts with inline tags (\`<b>\`, \`<i>\`, \`<hl>\`,
 * \`<question/>\`) must be drawn with \`StyledText\`.
 *
 * To add a text, write it into a file in messages/en/ and run \`npm run texts\`. Texts that only lessons and quizzes use
 * belong in messages/en/lessons/, except the titles and introductions of lessons, which the learn page also shows.
 */
export interface AppLocalizations {
  /** Language of the texts, such as "de" or "zh_Hant". */
  readonly localeName: string;
  /** Returns a name as it is written inside a sentence: "major pentatonic" instead of "Major pentatonic". */
  inSentence(key: string): string;
`,
  },
  {
    file: new URL('../../src/l10n/lesson_texts.ts', import.meta.url),
    ofLessons: true,
    head: `import type { AppLocalizations } from './app_localizations';
import type { Name } from './name';

/**
 * Translated texts in one language, including those of lessons and quizzes. \`useLessonTexts()\` returns them.
 *
 * To add a text, write it into a file in messages/en/lessons/ and run \`npm run texts\`. Each lesson or family of lessons
 * has its own file.
 */
export interface LessonTexts extends AppLocalizations {
`,
  },
];

function member(key: string, text: string): string {
  const parameters = [...argumentsOf(key, text)].map(([name, type]) => `${name}: ${type}`);
  return parameters.length ? `  ${key}(${parameters.join(', ')}): string;` : `  readonly ${key}: string;`;
}

/** Returns one line of TypeScript for each text, sorted by key. */
function members(ofLessons: boolean): string[] {
  return [...readAreas('en')]
    .filter(([area]) => isLessonArea(area) === ofLessons)
    .flatMap(([, texts]) => Object.entries(texts))
    .sort(([key], [other]) => (key < other ? -1 : 1))
    .map(([key, text]) => member(key, text));
}

/** Returns true if the generated types still match the English texts. The order of the texts doesn't matter. */
export function areTypesUpToDate(): boolean {
  return catalogues.every(({ file, ofLessons, head }) => {
    const present = readFileSync(file, 'utf8').split(head)[1]?.trimEnd().split('\n').slice(0, -1);
    return present?.sort().join('\n') === members(ofLessons).sort().join('\n');
  });
}

function writeTypes(): void {
  for (const { file, ofLessons, head } of catalogues) {
    const lines = members(ofLessons).join('\n');
    writeFileSync(
      file,
      `// biome-ignore-all format: made by scripts/texts/make_texts.ts from the English texts.\n\n${head}${lines}\n}\n`,
    );
  }
}

/** Prints all English texts without a translation, as JSON that can be copied into the files of the language. */
function listMissing(locale: string): void {
  const { missing } = compareTexts(locale, readAreas(locale), readAreas('en'));
  for (const [area, texts] of missing) {
    const lines = Object.entries(texts).map(
      ([key, text]) => `  ${JSON.stringify(key)}: ${JSON.stringify(text)}`,
    );
    if (lines.length) console.log(`${locale}/${area}.json\n${lines.join(',\n')}\n`);
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const locales = process.argv.slice(2);
  const wrong = locales.find(locale => !/^[a-z]{2,3}(_\w+)?$/.test(locale));
  if (wrong) {
    console.error(`"${wrong}" is not a language code, such as "sv" or "zh_Hant".`);
    process.exit(1);
  }
  writeTypes();
  for (const locale of locales) listMissing(locale);
}
