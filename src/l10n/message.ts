// One text of the catalogue that takes arguments, put together with them.

export type Argument = string | number;

/** Pieces of text, arguments by their place in the call, and choices between forms that go by an argument. */
export type Message = readonly (string | number | Choice)[];

type Choice =
  { readonly plural: number; readonly forms: Forms } | { readonly select: number; readonly forms: Forms };
type Forms = Readonly<Record<string, Message>>;

/** Whole numbers are plain decimal digits in every language. */
export function formatMessage(message: Message, values: readonly Argument[], language: string): string {
  return message
    .map(part => {
      if (typeof part === 'string') return part;
      if (typeof part === 'number') return `${values[part]}`;
      const form =
        'plural' in part
          ? pluralForm(Number(values[part.plural]), part.forms, language)
          : selectForm(`${values[part.select]}`, part.forms);
      return formatMessage(form, values, language);
    })
    .join('');
}

const exactForms = ['zero', 'one', 'two'];
const nearestForms: Readonly<Record<string, readonly string[]>> = { two: ['two', 'few'] };

/**
 * The form for a number: the one for exactly 0, 1 or 2 when the text has it, then the language's own plural
 * category, then `other`.
 */
function pluralForm(count: number, forms: Forms, language: string): Message {
  const category = pluralRules(language).select(count);
  const names = [`=${count}`, exactForms[count] ?? category, ...(nearestForms[category] ?? [category])];
  return firstForm(names, forms);
}

/** The form for a value, or for the part after its last point: `QuizType.theory` takes `theory`. */
function selectForm(value: string, forms: Forms): Message {
  return firstForm([value, value.slice(value.lastIndexOf('.') + 1)], forms);
}

function firstForm(names: readonly string[], forms: Forms): Message {
  const name = names.find(name => Object.hasOwn(forms, name)) ?? 'other';
  return forms[name] ?? [];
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
