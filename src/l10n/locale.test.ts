/*
 * Tests both steps of choosing a language: from the device's locale to a setting, and from a
 * stored setting to a supported locale.
 */
import { expect, it } from 'vitest';
import { currentLanguage, localeFromStr, resolveLocale } from './locale';

// A script outranks the region, so "zh-Hans-TW" stays Simplified; "C" can't be parsed and gives
// English.
it.each([
  ['in-ID', 'id'],
  ['la-VA', 'la'],
  ['pt-BR', 'pt'],
  ['zh-TW', 'zh_Hant'],
  ['zh-HK', 'zh_Hant'],
  ['zh-SG', 'zh_Hans'],
  ['zh', 'zh_Hans'],
  ['zh-Hant-CN', 'zh_Hant'],
  ['zh-Hans-TW', 'zh_Hans'],
  ['de-DE@euro', 'de'],
  ['C', 'en'],
])('the device locale "%s" selects the language "%s"', (device, language) => {
  expect(currentLanguage(device)).toBe(language);
});

// "TW" is no listed script, so "zh_TW" takes the first Chinese entry, Hans.
it.each([
  ['de', { language: 'de' }],
  ['zh_Hant', { language: 'zh', script: 'Hant' }],
  ['zh', { language: 'zh', script: 'Hans' }],
  ['zh_TW', { language: 'zh', script: 'Hans' }],
  ['in', { language: 'id' }],
  ['la', { language: 'en' }],
  ['no language', { language: 'en' }],
  ['', { language: 'en' }],
])('the stored language "%s" resolves to the locale %o', (stored, locale) => {
  expect(resolveLocale(localeFromStr(stored))).toEqual(locale);
});
