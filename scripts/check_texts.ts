/** Checks the texts of every language against the English ones, and says how much is left to translate. */
import { compareTexts } from './compare_texts';
import { areTypesUpToDate } from './make_texts';
import { readAreas, readLocaleNames } from './message_files';

const english = readAreas('en');
const comparisons = readLocaleNames().map(locale => ({
  locale,
  ...compareTexts(locale, readAreas(locale), english),
}));

const unfinished = comparisons.filter(({ missing }) => missing > 0);
if (unfinished.length) {
  const counts = unfinished.map(({ locale, missing }) => `${locale} ${missing}`);
  console.log(`Texts still to translate, shown in English until then: ${counts.join(', ')}`);
}

const problems = comparisons.flatMap(comparison => comparison.problems);
if (!areTypesUpToDate()) problems.push('The English texts have changed: run `npm run texts`.');
if (problems.length) {
  console.error(problems.join('\n'));
  process.exitCode = 1;
}
