/** Parses the app's texts, which use ICU MessageFormat. Runs during the build, so that the app needs no parser. */
import {
  type MessageFormatElement,
  type PluralElement,
  parse,
  type SelectElement,
  TYPE,
} from '@formatjs/icu-messageformat-parser';
import type { Message } from '../../src/l10n/message.ts';

/** Pairs of an accidental and the character that replaces the accidental while a text is parsed. */
const substitutes = [
  ['♯', '\ue000'],
  ['♭', '\ue001'],
  ['♮', '\ue002'],
] as const;

/** Parses a text. Treats tags such as `<b>` as plain characters, because `StyledText` converts them to styles later. */
export function parseMessage(text: string): MessageFormatElement[] {
  // Doubles apostrophes, because MessageFormat reads a single apostrophe before "{" as the start of quoted text.
  const quoted = text.replace(/''?/g, "''");
  // Replaces accidentals, because MessageFormat doesn't allow them in the names of options, such as "Minor7♭5".
  const readable = substitutes.reduce((text, [sign, letter]) => text.replaceAll(sign, letter), quoted);
  const elements = JSON.stringify(parse(readable, { ignoreTag: true }));
  return JSON.parse(substitutes.reduce((text, [sign, letter]) => text.replaceAll(letter, sign), elements));
}

/** Converts a text to the form that the app uses. Arguments become indices in `names`: "of {name}" → ["of ", 0]. */
export function readMessage(text: string, names: readonly string[]): Message {
  return convert(parseMessage(text), names);
}

function convert(elements: readonly MessageFormatElement[], names: readonly string[], counted = 0): Message {
  return elements.map(element => {
    if (element.type === TYPE.literal) return element.value;
    if (element.type === TYPE.pound) return counted;
    const place = names.indexOf(element.value);
    if (element.type === TYPE.argument) return place;
    if (element.type === TYPE.number && !element.style) return place;
    if (element.type === TYPE.select) return { select: place, forms: formsOf(element, names, counted) };
    if (element.type === TYPE.plural && element.pluralType === 'cardinal' && !element.offset) {
      return { plural: place, forms: formsOf(element, names, place) };
    }
    throw new Error(`{${element.value}} uses a format that the app doesn't support`);
  });
}

function formsOf({ options }: SelectElement | PluralElement, names: readonly string[], counted: number) {
  const forms = Object.entries(options).map(([name, { value }]) => [name, convert(value, names, counted)]);
  return Object.fromEntries(forms);
}
