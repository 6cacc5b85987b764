/**
 * Reads the texts as people write them, in ICU MessageFormat. The app gets them taken apart, so that it needs no
 * parser.
 */
import {
  type MessageFormatElement,
  type PluralElement,
  parse,
  type SelectElement,
  TYPE,
} from '@formatjs/icu-messageformat-parser';
import type { Message } from '../../src/l10n/message.ts';

/** Accidentals, and letters that have no other meaning. */
const standIns = [
  ['♯', '\ue000'],
  ['♭', '\ue001'],
  ['♮', '\ue002'],
] as const;

/**
 * Inline tags (`<b>`, `<question/>` …) are ordinary characters here: whoever draws the text turns them into styles.
 */
export function parseMessage(text: string): MessageFormatElement[] {
  // An apostrophe before a tag or an argument ("l'{name}") would otherwise open a quotation, and an accidental would
  // end the name of an option ("Minor7♭5").
  const quoted = text.replace(/''?/g, "''");
  const readable = standIns.reduce((text, [sign, letter]) => text.replaceAll(sign, letter), quoted);
  const elements = JSON.stringify(parse(readable, { ignoreTag: true }));
  return JSON.parse(standIns.reduce((text, [sign, letter]) => text.replaceAll(letter, sign), elements));
}

/** The parts of a text whose arguments are handed over in the given order. */
export function readMessage(text: string, names: readonly string[]): Message {
  return takeApart(parseMessage(text), names);
}

function takeApart(
  elements: readonly MessageFormatElement[],
  names: readonly string[],
  counted = 0,
): Message {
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
    throw new Error(`{${element.value}} is in a form that the app doesn't know`);
  });
}

function formsOf({ options }: SelectElement | PluralElement, names: readonly string[], counted: number) {
  const forms = Object.entries(options).map(([name, { value }]) => [name, takeApart(value, names, counted)]);
  return Object.fromEntries(forms);
}
