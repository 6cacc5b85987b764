/** Checks the texts of every language against the English ones, and says how much is left to translate. */
import { folderOf, supportedLanguages } from '../../src/l10n/locale';
import { compareTexts } from './compare_texts';
import { areTypesUpToDate } from './make_texts';
import { readAreas, readLocaleNames } from './message_files';

function findProblems(): string[] {
  const english = readAreas('en');
  const comparisons = readLocaleNames().map(locale => ({
    locale,
    ...compareTexts(locale, readAreas(locale), english),
  }));

  const counts = comparisons
    .map(({ locale, missing }) => ({
      locale,
      count: [...missing.values()].flatMap(texts => Object.keys(texts)).length,
    }))
    .filter(({ count }) => count > 0)
    .map(({ locale, count }) => `${locale} ${count}`);
  if (counts.length) {
    console.log(`Texts still to translate, shown in English until then: ${counts.join(', ')}`);
    console.log('`npm run texts -- fr` lists those that French lacks.');
  }

  const folders = supportedLanguages.map(folderOf);
  return [
    ...comparisons.flatMap(({ problems }) => problems),
    ...readLocaleNames()
      .filter(locale => !folders.includes(locale))
      .map(locale => `${locale}: no such language in src/l10n/locale.ts`),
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
