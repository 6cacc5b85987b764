// Which arguments a text takes, read off its English wording.
import { type MessageFormatElement, TYPE } from '@formatjs/icu-messageformat-parser';
import { parseMessage } from './read_message.ts';

/** A `Name` is a thing that the text calls by its name. */
export type ArgumentType = 'string' | 'number' | 'Name';

const names = /^(type|chord|scale|mode|interval|inverted|inversion|position|voicing)$/;

/**
 * The callers' order of arguments where it isn't the order in which the English text first mentions them.
 */
const callingOrder: Readonly<Record<string, readonly string[]>> = {
  pageLessonQuizWhichDropInversionOf: ['chord', 'drop'],
};

/**
 * The arguments of a text in calling order, by name. `{n, number}`, plurals and choices between numbers take numbers.
 */
export function argumentsOf(key: string, englishText: string): Map<string, ArgumentType> {
  const mentioned = mentionedArguments(parseMessage(englishText));
  const order = callingOrder[key] ?? [...mentioned.keys()];
  return new Map(order.map(name => [name, mentioned.get(name) ?? 'string']));
}

/** The arguments that a text mentions, in order. */
export function mentionedArguments(
  elements: readonly MessageFormatElement[],
  found = new Map<string, ArgumentType>(),
): Map<string, ArgumentType> {
  for (const element of elements) {
    if (element.type === TYPE.literal || element.type === TYPE.pound) continue;
    const type = typeOf(element);
    if (type === 'number' || !found.has(element.value)) found.set(element.value, type);
    if (element.type === TYPE.plural || element.type === TYPE.select) {
      for (const form of Object.values(element.options)) mentionedArguments(form.value, found);
    }
  }
  return found;
}

function typeOf(element: MessageFormatElement & { readonly value: string }): ArgumentType {
  if (names.test(element.value)) return 'Name';
  const isNumber =
    element.type === TYPE.number ||
    element.type === TYPE.plural ||
    (element.type === TYPE.select && Object.keys(element.options).some(option => /^\d+$/.test(option)));
  return isNumber ? 'number' : 'string';
}
