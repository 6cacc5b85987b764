// Compares the texts of a language with the English ones. English is compared with itself, so that it keeps
// the same rules.
import { type MessageFormatElement, type PluralElement, TYPE } from '@formatjs/icu-messageformat-parser';
import { parseMessage } from '../src/l10n/message';
import { argumentsOf, mentionedArguments } from '../src/l10n/message_arguments';
import type { Areas } from './message_files';

export interface Comparison {
  /** What is wrong, a line each. */
  readonly problems: readonly string[];
  /** How many English texts the language doesn't have yet. */
  readonly missing: number;
}

/**
 * Goes through the texts of the language, not the English ones, so an untranslated text adds only
 * to `missing` and never to `problems`.
 */
export function compareTexts(locale: string, texts: Areas, english: Areas): Comparison {
  const problems: string[] = [];
  let known = 0;
  for (const [area, messages] of texts) {
    for (const [key, text] of Object.entries(messages)) {
      const englishText = english.get(area)?.[key];
      const found =
        englishText === undefined ? ['no such key in English'] : check(locale, key, text, englishText);
      problems.push(...found.map(problem => `${locale}/${area}.json, ${key}: ${problem}`));
      // Counts only keys that English has too. With 6 English texts, 3 translated ones and a
      // misspelt key, `missing` is 6 - 3 = 3, and the misspelt key is a problem of its own.
      if (englishText !== undefined) known++;
    }
  }
  const wanted = [...english.values()].reduce((sum, messages) => sum + Object.keys(messages).length, 0);
  return { problems, missing: wanted - known };
}

function check(locale: string, key: string, text: string, englishText: string): string[] {
  let elements: MessageFormatElement[];
  try {
    // The checks of arguments and plurals need the parsed elements, so a text that can't be parsed
    // returns this one problem and skips the others.
    elements = parseMessage(text);
  } catch (error) {
    return [`can't be read (${error instanceof Error ? error.message : error})`];
  }
  return [
    ...checkArguments(key, text, elements, englishText),
    ...checkTags(key, text, englishText),
    ...checkPlurals(locale, elements, englishText),
  ];
}

/**
 * Compares the names in both directions: arguments that English lacks are unknown, English ones
 * that the text never mentions are left out. The type matters only where the text uses a number
 * and English has a string.
 */
function checkArguments(key: string, text: string, elements: MessageFormatElement[], englishText: string) {
  const wanted = argumentsOf(key, englishText);
  const used = mentionedArguments(elements);
  const problems: string[] = [];
  for (const [name, type] of used) {
    if (!wanted.has(name)) problems.push(`unknown argument {${name}}`);
    else if (type === 'number' && wanted.get(name) === 'string') problems.push(`{${name}} is no number`);
  }
  for (const name of wanted.keys()) if (!used.has(name)) problems.push(`lacks the argument {${name}}`);
  const [first] = elements;
  // Applies when neither text has arguments. The parsed text must then be a single literal equal
  // to the written one: "l''exercice" parses to "l'exercice" and is reported. An empty text
  // passes.
  if (!wanted.size && !used.size && text && !(first?.type === TYPE.literal && first.value === text)) {
    problems.push('is shown as it is written, so it needs no quoting');
  }
  return problems;
}

const tagNames = ['b', 'i', 'hl', 'danger', 'question'];

/** Texts whose tags the pages count on; elsewhere a translation may mark less, or other words. */
const fixedTags =
  /^((onboarding|setup)\w+Title|pageActivity(StreakStarted|NDayStreak)|daily(OverlayText|ReminderOverlayTitle)|pageSettings(ResetWarning|DeleteWarning|NoUndo))$/;

/**
 * Works on the raw text with a stack of open tags. In "<b><i>Note</b></i>" the stack holds b and
 * i; "</b>" pops i, which doesn't match, so it is reported.
 */
function checkTags(key: string, text: string, englishText: string): string[] {
  const problems: string[] = [];
  const open: string[] = [];
  // The name and the final ">" are optional in the pattern, so that a lone "<" or an unfinished
  // tag is also matched and then reported as unknown.
  for (const [tag, closing, name = '', empty] of text.matchAll(/<(\/?)(\w*)(\/?)>?/g)) {
    if (!tagNames.includes(name) || !tag.endsWith('>')) problems.push(`unknown tag ${tag}`);
    else if (closing && open.pop() !== name) problems.push(`${tag} closes nothing`);
    else if (!closing && !empty) open.push(name);
  }
  if (open.length) problems.push(`<${open.join('>, <')}> isn't closed`);

  // Only the badge counts in every text; the other tags must match English in number only where
  // the key is in fixedTags.
  const wanted = tagsOf(englishText).filter(tag => fixedTags.test(key) || tag === '<question/>');
  const found = tagsOf(text);
  // The set makes each tag be reported once, even if English has it several times.
  for (const tag of new Set(wanted)) {
    const count = (tags: string[]) => tags.filter(other => other === tag).length;
    if (count(found) !== count(wanted)) problems.push(`needs ${tag} as often as the English text`);
  }
  return problems;
}

/**
 * Matches opening and empty tags only, since "</b>" has no word character after "<". A pair
 * therefore counts once.
 */
const tagsOf = (text: string): string[] => text.match(/<\w+\/?>/g) ?? [];

function checkPlurals(locale: string, elements: MessageFormatElement[], englishText: string): string[] {
  // Intl.PluralRules throws on a tag with an underscore, so "zh_Hant" is cut to "zh".
  const language = locale.split('_')[0] ?? locale;
  const categories: string[] = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
  // The other categories may take `other`: very large numbers, and in Arabic all but one.
  const needed = categories.filter(name => name === 'one' || (name === 'few' && language !== 'ar'));
  // The English plurals that count something. They tell which arguments are counts even where the
  // translation has only `other`.
  const counted = pluralsIn(parseMessage(englishText)).filter(usesCategories);

  return pluralsIn(elements).flatMap(plural => {
    const forms = Object.keys(plural.options);
    const unknown = forms.filter(form => !form.startsWith('=') && !categories.includes(form));
    // A Russian `{count, plural, other {#}}` uses no category itself, but English counts by
    // `count`, so "one" and "few" are reported as missing.
    const isCount = usesCategories(plural) || counted.some(({ value }) => value === plural.value);
    const missing = isCount ? needed.filter(form => !forms.includes(form)) : [];
    return [
      ...unknown.map(form => `the language has no plural form "${form}"`),
      ...missing.map(form => `lacks the plural form "${form}"`),
    ];
  });
}

/** A plural with exact forms alone ("=0", "other") is a switch, not a count. */
function usesCategories(plural: PluralElement): boolean {
  return Object.keys(plural.options).some(form => !form.startsWith('=') && form !== 'other');
}

/**
 * Also finds plurals nested in the forms of a plural or select; an outer plural comes before its
 * inner ones.
 */
function pluralsIn(elements: readonly MessageFormatElement[]): PluralElement[] {
  return elements.flatMap(element => {
    if (element.type !== TYPE.plural && element.type !== TYPE.select) return [];
    const inner = Object.values(element.options).flatMap(form => pluralsIn(form.value));
    return element.type === TYPE.plural ? [element, ...inner] : inner;
  });
}
