/** Finds mistakes in the texts of a language by comparing them with the English texts. Also checks English. */
import { type MessageFormatElement, type PluralElement, TYPE } from '@formatjs/icu-messageformat-parser';
import { languageTag } from '../../src/l10n/locale';
import { findOption, formatMessage } from '../../src/l10n/message';
import { argumentsOf, mentionedArguments } from './message_arguments';
import { type Areas, isNameArea } from './message_files';
import { parseMessage, readMessage } from './read_message';

export interface Comparison {
  /** Descriptions of the mistakes that were found in the texts. */
  readonly problems: readonly string[];
  /** English texts without a translation. */
  readonly missing: Areas;
}

/** Matches translation keys of mnemonics such as "Eddie Ate Dynamite". Only the English lesson contains these texts. */
const onlyEnglish = /^lessonStandardTuning(Mnemonic|HereAreSome)/;

export function compareTexts(locale: string, texts: Areas, english: Areas): Comparison {
  const problems: string[] = [];
  const names = namesIn(locale, texts, english);
  for (const [area, messages] of texts) {
    for (const [key, text] of Object.entries(messages)) {
      const englishText = english.get(area)?.[key] ?? '';
      const found = checkPlace(locale, key, area, english) ?? check(locale, key, text, englishText, names);
      if (isNameArea(area) && hasTitleCase(locale, text, englishText))
        found.push('must start with a small letter, because names are written as inside a sentence');
      problems.push(...found.map(problem => `${locale}/${area}.json, ${key}: ${problem}`));
    }
  }
  const missing = [...english].map(([area, messages]) => {
    const wanted = Object.entries(messages).filter(
      ([key]) => texts.get(area)?.[key] === undefined && !onlyEnglish.test(key),
    );
    return [area, Object.fromEntries(wanted)] as const;
  });
  return { problems, missing: new Map(missing) };
}

function checkPlace(locale: string, key: string, area: string, english: Areas): string[] | undefined {
  if (locale !== 'en' && onlyEnglish.test(key)) return ['is used in English only'];
  const places = [...english].filter(([, messages]) => messages[key] !== undefined).map(([name]) => name);
  if (!places.length) return ['the English texts have no such key'];
  if (!places.includes(area)) return [`belongs in ${places[0]}.json, as in English`];
  return places.length > 1 ? [`is in more than one file: ${places.join('.json and ')}.json`] : undefined;
}

/** Returns true if a name wrongly starts with a capital letter. Skips German, where all nouns have a capital letter. */
const hasTitleCase = (locale: string, name: string, englishName: string): boolean =>
  /^(es|fr|id|it|nl|pt|ru|tr)/.test(locale) && /^\p{Ll}/u.test(englishName) && /^\p{Lu}\p{Ll}/u.test(name);

/** Returns all names that the app inserts into sentences, such as "tritone" and "2nd inversion". */
const namesIn = (locale: string, texts: Areas, english: Areas): string[] =>
  [...english]
    .filter(([area]) => isNameArea(area))
    .flatMap(([area, messages]) => Object.entries({ ...messages, ...texts.get(area) }))
    .flatMap(([key, text]) =>
      key === 'enumChordInversionTitle'
        ? [1, 2, 3, 4, 5].map(number =>
            formatMessage(readMessage(text, ['number']), [number], languageTag(locale)),
          )
        : text,
    );

function check(
  locale: string,
  key: string,
  text: string,
  englishText: string,
  names: readonly string[],
): string[] {
  if (!text.trim()) return ['is empty'];
  let elements: MessageFormatElement[];
  try {
    elements = parseMessage(text);
    readMessage(text, []);
  } catch (error) {
    return [`can't be parsed (${error instanceof Error ? error.message : error})`];
  }
  return [
    ...checkArguments(key, text, elements, englishText),
    ...checkOptions(elements, names),
    ...checkTags(key, text, englishText),
    ...checkBreaks(key, text, englishText),
    ...checkPlurals(locale, text, elements, englishText),
  ];
}

function checkArguments(key: string, text: string, elements: MessageFormatElement[], englishText: string) {
  const wanted = argumentsOf(key, englishText);
  const used = mentionedArguments(elements);
  const problems: string[] = [];
  for (const [name, type] of used) {
    if (!wanted.has(name)) problems.push(`unknown argument {${name}}`);
    else if (type === 'number' && wanted.get(name) === 'string')
      problems.push(`{${name}} is a text, but is used as a number`);
  }
  for (const name of wanted.keys()) if (!used.has(name)) problems.push(`lacks the argument {${name}}`);
  const [first] = elements;
  if (!wanted.size && !used.size && !(first?.type === TYPE.literal && first.value === text)) {
    problems.push('has doubled apostrophes or quoted characters, which learners would see');
  }
  return problems;
}

/**
 * Reports options of a translated text that are never used. Example: the option "Octave" in
 * `{interval, select, Octave {…}}`, if no interval has this name in the language.
 */
function checkOptions(elements: readonly MessageFormatElement[], names: readonly string[]): string[] {
  return elements.flatMap(element => {
    if (element.type !== TYPE.plural && element.type !== TYPE.select) return [];
    const options = Object.entries(element.options);
    const unknown = options.filter(
      ([option]) =>
        element.type === TYPE.select &&
        !/^(other|\d+)$/.test(option) &&
        !names.some(name => findOption([option], name)),
    );
    return [
      ...unknown.map(([option]) => `"${option}" is not a name in this language`),
      ...options.flatMap(([, { value }]) => checkOptions(value, names)),
    ];
  });
}

/** Reports a text with other line breaks than in English. Texts of the guided tour and progressions may have fewer. */
function checkBreaks(key: string, text: string, englishText: string): string[] {
  const wanted = breaksOf(englishText);
  const found = breaksOf(text);
  const isShorter = /^(showcase|progression)/.test(key) && found.length < wanted.length;
  return isShorter || found.join() === wanted.join()
    ? []
    : [`has ${found.length} line or paragraph breaks, but the English text has ${wanted.length}`];
}

const breaksOf = (text: string): string[] => text.match(/\n+/g) ?? [];

const tagNames = ['b', 'i', 'hl', 'danger', 'question', 'terms', 'privacy'];

/** Keys of texts whose translations must contain the same number of emphasised parts as the English text. */
const fixedTags =
  /^((onboarding|setup)\w+Title|pageActivity(StreakStarted|NDayStreak)|daily(OverlayText|ReminderOverlayTitle)|pageSettings(ResetWarning|DeleteWarning|NoUndo)|pageLoginBySigningIn)$/;

function checkTags(key: string, text: string, englishText: string): string[] {
  const problems: string[] = [];
  const open: string[] = [];
  for (const [tag, closing, name = '', empty] of text.matchAll(/<(\/?)(\w*)(\/?)>?/g)) {
    if (!tagNames.includes(name) || !tag.endsWith('>')) problems.push(`unknown tag ${tag}`);
    else if (closing && open.pop() !== name) problems.push(`${tag} has no opening tag`);
    else if (!closing && !empty) open.push(name);
  }
  if (open.length) problems.push(`<${open.join('>, <')}> isn't closed`);

  const wanted = tagsOf(englishText).filter(tag => fixedTags.test(key) || tag === '<question/>');
  const found = tagsOf(text);
  for (const tag of new Set(wanted)) {
    const count = (tags: string[]) => tags.filter(other => other === tag).length;
    if (count(found) !== count(wanted)) problems.push(`needs ${tag} as often as the English text`);
  }
  return problems;
}

const tagsOf = (text: string): string[] => text.match(/<\w+\/?>/g) ?? [];

function checkPlurals(locale: string, text: string, elements: MessageFormatElement[], englishText: string) {
  const language = locale.split('_')[0] ?? locale;
  const categories: string[] = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
  // Plural forms that translations must have. Turkish needs none, because its nouns don't change after numbers.
  const needed = language === 'tr' ? [] : categories.filter(name => ['one', 'two', 'few'].includes(name));
  const plurals = pluralsIn(elements);

  const problems = plurals.flatMap(plural => {
    const forms = Object.keys(plural.options);
    const unknown = forms.filter(form => !form.startsWith('=') && !categories.includes(form));
    const missing = isSwitch(plural) ? [] : needed.filter(form => !forms.includes(form));
    return [
      ...unknown.map(form => `the language has no plural form "${form}"`),
      ...missing.map(form => `lacks the plural form "${form}"`),
    ];
  });

  const counted = pluralsIn(parseMessage(englishText)).filter(plural => !isSwitch(plural));
  const withoutForms = counted
    .map(({ value }) => value)
    .filter(name => needed.length > 0 && !plurals.some(({ value }) => value === name))
    .filter(name => new RegExp(`\\{${name}(, number)?\\}(\\s|<[^>]*>)*\\p{L}`, 'u').test(text));
  return [...problems, ...withoutForms.map(name => `the word after {${name}} needs plural forms`)];
}

/** Returns true for `{n, plural, =0 {…} other {…}}`, a choice between two texts that needs no plural forms. */
function isSwitch({ options }: PluralElement): boolean {
  return Object.keys(options).sort().join() === '=0,other';
}

function pluralsIn(elements: readonly MessageFormatElement[]): PluralElement[] {
  return elements.flatMap(element => {
    if (element.type !== TYPE.plural && element.type !== TYPE.select) return [];
    const inner = Object.values(element.options).flatMap(form => pluralsIn(form.value));
    return element.type === TYPE.plural ? [element, ...inner] : inner;
  });
}
