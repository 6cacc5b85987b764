// One text of the catalogue: ICU MessageFormat, read once and put together with its arguments.
import { type MessageFormatElement, parse, TYPE } from '@formatjs/icu-messageformat-parser';

export type Argument = string | number;

/**
 * Reads a text. Inline tags (`<b>`, `<question/>` …) are ordinary characters here: whoever draws the text
 * turns them into styles.
 */
export function parseMessage(text: string): MessageFormatElement[] {
  // An apostrophe before a tag or an argument ("l'{name}") would otherwise open a quotation.
  return parse(text.replace(/''?/g, "''"), { ignoreTag: true });
}

/** Puts the arguments into a text. Whole numbers are plain decimal digits in every language. */
export function formatMessage(
  elements: readonly MessageFormatElement[],
  values: Readonly<Record<string, Argument>>,
  language: string,
  counted = '',
): string {
  return elements
    .map(element => {
      switch (element.type) {
        case TYPE.literal:
          return element.value;
        case TYPE.argument:
        case TYPE.number:
          return `${values[element.value]}`;
        case TYPE.pound:
          return counted;
        case TYPE.plural: {
          const count = Number(values[element.value]);
          const form = pluralForm(count, element.options, language);
          return formatMessage(form.value, values, language, `${count}`);
        }
        case TYPE.select: {
          const form = selectForm(`${values[element.value]}`, element.options);
          return formatMessage(form.value, values, language, counted);
        }
        default:
          throw new Error(`Texts can't hold an element of type ${TYPE[element.type]}`);
      }
    })
    .join('');
}

type Forms<T> = Readonly<Record<string, T>>;

const exactForms = ['zero', 'one', 'two'];
const nearestForms: Forms<readonly string[]> = { two: ['two', 'few'] };

/**
 * The form for a number: the one for exactly 0, 1 or 2 when the text has it, then the language's own plural
 * category, then `other`.
 */
function pluralForm<T>(count: number, forms: Forms<T>, language: string): T {
  const category = pluralRules(language).select(count);
  const names = [`=${count}`, exactForms[count] ?? category, ...(nearestForms[category] ?? [category])];
  return firstForm(names, forms);
}

/** The form for a value, or for the part after its last point: `QuizType.theory` takes `theory`. */
function selectForm<T>(value: string, forms: Forms<T>): T {
  return firstForm([value, value.slice(value.lastIndexOf('.') + 1)], forms);
}

function firstForm<T>(names: readonly string[], forms: Forms<T>): T {
  const name = names.find(name => Object.hasOwn(forms, name)) ?? 'other';
  return forms[name] as T;
}

const rules = new Map<string, Intl.PluralRules>();

function pluralRules(language: string): Intl.PluralRules {
  let found = rules.get(language);
  if (!found) {
    found = new Intl.PluralRules(language);
    rules.set(language, found);
  }
  return found;
}
