// From the device's language, and from the language that the learner picked, to a locale with texts.

export interface Locale {
  readonly language: string;
  readonly script?: string;
  readonly country?: string;
}

/** Supported languages in the order of the language setting, each under its own name. The keys are stored. */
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

/** The folder in messages/ that holds a locale's texts: those for "zh" are in simplified script. */
export function folderOf(localeName: string): string {
  return localeName === 'zh_Hans' ? 'zh' : localeName;
}

/** The language tag of a locale's name, for the browser's own formats: "zh-Hant" for "zh_Hant". */
export const languageTag = (localeName: string): string => localeName.replace('_', '-');

/** The device's language in the form of the language setting. It may be one that has no texts. */
export function currentLanguage(deviceLocale = globalThis.navigator?.language ?? ''): string {
  const { language, script, region = '' } = readTag(deviceLocale) ?? new Intl.Locale('en');
  if (language !== 'zh') return language;
  if (script === 'Hant' || script === 'Hans') return `zh_${script}`;
  return ['TW', 'HK', 'MO'].includes(region) ? 'zh_Hant' : 'zh_Hans';
}

/** The locale that a stored language stands for: "zh_Hant" is Chinese in traditional script. */
export function localeFromStr(text: string): Locale {
  const [language = '', script] = text.split('_');
  return script === undefined ? { language } : { language, script };
}

/** The supported locale that serves a wished one best: language and script, else the language, else English. */
export function resolveLocale({ language, script }: Locale): Locale {
  const supported = supportedLanguages.map(localeFromStr);
  const sameLanguage = supported.filter(locale => locale.language === currentCode(language));
  return sameLanguage.find(locale => locale.script === script) ?? sameLanguage[0] ?? { language: 'en' };
}

/** A language code, or the one that replaces it: "in", the former code of Indonesian, gives "id". */
export function currentCode(language: string): string {
  return readTag(language)?.language ?? language;
}

/** Reads a language tag such as "zh-Hant-TW". Some systems add more to theirs, as in "en-US@posix". */
function readTag(tag: string): Intl.Locale | undefined {
  try {
    return new Intl.Locale(tag.replace(/@.*/, ''));
  } catch {
    return undefined;
  }
}
