/*
 * Checks that level names have Roman numerals in English but decimal digits in Arabic, and that no
 * translation gives two levels or two themes the same heading.
 */
import { expect, test } from 'vitest';
import { localeFromStr, supportedLanguages } from '../l10n/locale';
import { englishTexts, lookupAppLocalizations } from '../l10n/texts';
import { LessonTheme } from './lesson_theme';
import { LessonTier } from './lesson_tier';

// These levels take different paths through `toRoman`: 0 returns early, 4 uses the pair IV, and 13
// repeats a letter (X + III).
test.each([
  [LessonTier.tier0, 'Level 0'],
  [LessonTier.tier4, 'Level IV'],
  [LessonTier.tier13, 'Level XIII'],
])('the English name of %s is "%s"', (tier, name) => {
  expect(tier.str(englishTexts)).toBe(name);
});

test('in Arabic, lesson levels use decimal digits instead of Roman numerals', async () => {
  const arabic = await lookupAppLocalizations({ language: 'ar' });
  expect(LessonTier.tier4.str(arabic)).toContain('4');
});

test.each(supportedLanguages)(
  'all headings of the learn page are different in language %s',
  async language => {
    const texts = await lookupAppLocalizations(localeFromStr(language));
    for (const headings of [LessonTier.values, LessonTheme.values]) {
      // A set drops duplicates, so it is smaller than the list if two headings match. Levels and
      // themes are compared separately.
      expect(new Set(headings.map(heading => heading.str(texts))).size).toBe(headings.length);
    }
  },
);
