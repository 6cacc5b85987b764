// Finds the supported locale for the device's language and for the learner's language setting.

export interface Locale {
  readonly language: string;
  readonly script?: string;
  readonly country?: string;
}

/** Supported languages by language code, in the order in which the settings page lists them. */
export const languages: ReadonlyMap<string, { readonly name: string; readonly flag: string }> = new Map([
  ['ar', { name: 'العربية', flag: '🇸🇦' }],
  ['de', { name: 'Deutsch', flag: '🇩🇪' }],
  ['en', { name: 'English (US)', flag: '🇺🇸' }],
  ['es', { name: 'Español', flag: '🇪🇸' }],
  ['fr', { name: 'Français', flag: '🇫🇷' }],
  ['id', { name: 'Indonesia', flag: '🇮🇩' }],
  ['it', { name: 'Italiano', flag: '🇮🇹' }],
  ['nl', { name: 'Nederlands', flag: '🇳🇱' }],
  ['pt', { name: 'Português (BR)', flag: '🇧🇷' }],
  ['ru', { name: 'Русский', flag: '🇷🇺' }],
  ['tr', { name: 'Türkçe', flag: '🇹🇷' }],
  ['ja', { name: '日本語', flag: '🇯🇵' }],
  ['ko', { name: '한국어', flag: '🇰🇷' }],
  ['zh_Hans', { name: '简体中文', flag: '🇨🇳' }],
  ['zh_Hant', { name: '繁體中文', flag: '🇹🇼' }],
]);

/** Supported languages as the language setting stores them, such as "fr" and "zh_Hant". */
export const supportedLanguages: readonly string[] = [...languages.keys()];

/** Returns the folder in messages/ that contains the texts of a locale. Simplified Chinese, "zh_Hans", is in "zh". */
export function folderOf(localeName: string): string {
  return localeName === 'zh_Hans' ? 'zh' : localeName;
}

/** Converts a locale name to the language tag that browsers expect: "zh_Hant" → "zh-Hant". */
export const languageTag = (localeName: string): string => localeName.replace('_', '-');

/** Returns the device's language in the form of the language setting, such as "zh_Hant". The app may not support it. */
export function currentLanguage(deviceLocale = globalThis.navigator?.language ?? ''): string {
  const { language, script, region = '' } = readTag(deviceLocale) ?? new Intl.Locale('en');
  if (language !== 'zh') return language;
  if (script === 'Hant' || script === 'Hans') return `zh_${script}`;
  return ['TW', 'HK', 'MO'].includes(region) ? 'zh_Hant' : 'zh_Hans';
}

/** Converts a saved language to a locale: "zh_Hant" → { language: 'zh', script: 'Hant' }. */
export function localeFromStr(text: string): Locale {
  const [language = '', script] = text.split('_');
  return script === undefined ? { language } : { language, script };
}

/** Finds the best supported locale: same language and script, otherwise same language, otherwise English. */
export function resolveLocale({ language, script }: Locale): Locale {
  const supported = supportedLanguages.map(localeFromStr);
  const sameLanguage = supported.filter(locale => locale.language === currentCode(language));
  return sameLanguage.find(locale => locale.script === script) ?? sameLanguage[0] ?? { language: 'en' };
}

/** Replaces outdated language codes: "in" → "id" (Indonesian). Other codes stay the same. */
export function currentCode(language: string): string {
  return readTag(language)?.language ?? language;
}

/** Parses a language tag such as "zh-Hant-TW". Ignores the suffix that some systems add, as in "en-US@posix". */
function readTag(tag: string): Intl.Locale | undefined {
  try {
    return new Intl.Locale(tag.replace(/@.*/, ''));
  } catch {
    return undefined;
  }
}
