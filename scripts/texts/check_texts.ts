/** Reports missing translations and mistakes in the texts of all languages. */
import { folderOf, supportedLanguages } from '../../src/l10n/locale';
import { compareTexts } from './compare_texts';
import { areTypesUpToDate } from './make_texts';
import { type Areas, readAreas, readLocaleNames } from './message_files';

function describeMissing(locale: string, missing: Areas): string[] {
  const keys = [...missing.values()].flatMap(texts => Object.keys(texts));
  return keys.length
    ? [`${locale} lacks ${keys.length} texts: ${keys.slice(0, 5).join(', ')}${keys.length > 5 ? ' ...' : ''}`]
    : [];
}

function findProblems(): string[] {
  const english = readAreas('en');
  const folders = supportedLanguages.map(folderOf);
  const comparisons = [...new Set([...folders, ...readLocaleNames()])].map(locale => ({
    locale,
    ...compareTexts(locale, readAreas(locale), english),
  }));

  const lacking = comparisons.flatMap(({ locale, missing }) => describeMissing(locale, missing));
  return [
    ...comparisons.flatMap(({ problems }) => problems),
    ...lacking,
    ...(lacking.length
      ? [
          'Write the translations into the files with the same names as in English, and follow glossary.md.',
          '`npm run texts -- fr` prints the texts that French lacks. See also src/l10n/README.md.',
        ]
      : []),
    ...readLocaleNames()
      .filter(locale => !folders.includes(locale))
      .map(locale => `${locale}: the language is missing in src/l10n/locale.ts`),
    ...(areTypesUpToDate() ? [] : ['The English texts have changed: run `npm run texts`.']),
  ];
}

try {
  const problems = findProblems();
  if (problems.length) throw new Error(problems.join('\n'));
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
}
