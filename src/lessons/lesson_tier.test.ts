import { expect, test } from 'vitest';
import { englishTexts, lookupAppLocalizations } from '../l10n/texts';
import { LessonTier } from './lesson_tier';

test.each([
  [LessonTier.tier0, 'Level 0'],
  [LessonTier.tier4, 'Level IV'],
  [LessonTier.tier13, 'Level XIII'],
])('%s is called %s', (tier, name) => {
  expect(tier.str(englishTexts)).toBe(name);
});

test('Arabic names a tier in decimal digits', async () => {
  const arabic = await lookupAppLocalizations({ language: 'ar' });
  expect(LessonTier.tier4.str(arabic)).toContain('4');
});
