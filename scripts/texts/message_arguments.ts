/** Finds the arguments in an English text, such as `chord` in "Play {chord}", and their types. */
import { type MessageFormatElement, TYPE } from '@formatjs/icu-messageformat-parser';
import { parseMessage } from './read_message.ts';

/** Type of an argument of a translated text. A `Name` is an object with a translated name, such as a chord type. */
export type ArgumentType = 'string' | 'number' | 'Name';

/** Matches placeholders for translated names, such as `{chord}`. */
const names = /^(type|chord|scale|mode|interval|inverted|inversion|position|voicing)$/;

/**
 * Parameter names of functions that return a translated text. Lists only functions whose parameters have a different
 * order than the placeholders in the English text.
 */
const callingOrder: Readonly<Record<string, readonly string[]>> = {
  pageLessonQuizWhichDropInversionOf: ['chord', 'drop'],
};

/** Returns the names and types of a text's arguments, in the order in which the code passes them. */
export function argumentsOf(key: string, englishText: string): Map<string, ArgumentType> {
  const mentioned = mentionedArguments(parseMessage(englishText));
  const order = callingOrder[key] ?? [...mentioned.keys()];
  return new Map(order.map(name => [name, mentioned.get(name) ?? 'string']));
}

/** Returns the names and types of the arguments in the order in which the text contains them. */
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

/** Returns the type of an argument of a translated text. For example, `n` is a number in `{n, plural, …}`. */
function typeOf(element: MessageFormatElement & { readonly value: string }): ArgumentType {
  if (names.test(element.value)) return 'Name';
  const isNumber =
    element.type === TYPE.number ||
    element.type === TYPE.plural ||
    (element.type === TYPE.select && Object.keys(element.options).some(option => /^\d+$/.test(option)));
  return isNumber ? 'number' : 'string';
}
