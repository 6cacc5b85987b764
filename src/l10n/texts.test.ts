import { describe, expect, it } from 'vitest';
import { nameOf } from './name';
import { addLessonTexts, createTexts, englishTexts, isSupported, lookupAppLocalizations } from './texts';

it('the English texts are available without loading', () => {
  expect(englishTexts.localeName).toBe('en');
  expect([1, 3, 4, 11].map(englishTexts.ithm)).toEqual(['1st', '3rd', '4th', '11th']);
  expect(englishTexts.toggleFavoriteAreYouSure('my "{best}"')).toBe(
    'Are you sure you want to remove "my "{best}"" from custom presets?',
  );
});

it('addLessonTexts loads the texts of lessons and quizzes', async () => {
  const texts = await addLessonTexts(englishTexts);
  expect([texts.localeName, texts.yes, texts.ith(2)]).toEqual(['en', 'Yes', '2nd']);
  expect(texts.pageLessonQuizWhichNote).toBe('Which <b>note</b> is <question/>');
  expect([0, 1, 2].map(texts.pageLessonQuizNSemitones)).toEqual(['0 semitone', '1 semitone', '2 semitones']);
  expect(texts.pageLessonQuizWhichDropInversionOf(nameOf('enumMinorChordTypeMin7'), 2)).toBe(
    'Which <b>drop 2 inversion</b> of a <i>minor 7</i> chord is this?',
  );
});

it('scale names such as "minor" have a capital letter at the start of a sentence, but not inside it', () => {
  const dorian = nameOf('enumDiatonicScaleDorian');
  const minor = nameOf('enumDiatonicScaleMinor');
  expect([englishTexts.enumDiatonicScaleDorian, englishTexts.enumDiatonicScaleMinor]).toEqual([
    'Dorian',
    'Minor',
  ]);
  expect([dorian, minor].map(name => englishTexts.enumScaleInKey('C', name))).toEqual([
    'C Dorian',
    'C minor',
  ]);
  expect(englishTexts.lessonScaleTitle(minor)).toBe('Minor scale');
});

describe('another language', () => {
  it.each([
    [{ language: 'fr', country: 'CA' }, 'fr', 'Apprendre'],
    [{ language: 'in' }, 'id', 'Belajar'],
    [{ language: 'ar' }, 'ar', 'التعلّم'],
    [{ language: 'zh', country: 'TW' }, 'zh', '学习'],
    [{ language: 'zh', script: 'Hans' }, 'zh_Hans', '学习'],
    [{ language: 'zh', script: 'Hant' }, 'zh_Hant', '學習'],
  ])('the locale %o loads the texts of "%s"', async (locale, localeName, learn) => {
    const texts = await lookupAppLocalizations(locale);
    expect([texts.localeName, texts.appBarLearn]).toEqual([localeName, learn]);
  });

  it('missing translations are replaced by English texts with English plural forms', () => {
    const texts = createTexts('ru', { yes: 'Да' });
    expect([texts.yes, texts.no, texts.pageActivityRecordIs(21)]).toEqual([
      'Да',
      'No',
      'Your record is 21 days',
    ]);
  });

  it('loading the texts of an unsupported language throws an error', async () => {
    expect(isSupported({ language: 'zh', script: 'Hant', country: 'TW' })).toBe(true);
    expect(isSupported({ language: 'la' })).toBe(false);
    await expect(lookupAppLocalizations({ language: 'la', country: 'VA' })).rejects.toThrow(
      'AppLocalizations.delegate failed to load unsupported locale "la_VA"',
    );
  });
});
