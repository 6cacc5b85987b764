// One text of the catalogue that takes arguments, put together with them.

export type Argument = string | number | NameForms;

/** A name as it stands inside a sentence, and as one begins with it. */
export interface NameForms {
  readonly small: string;
  readonly capital: string;
}

/** Pieces of text, arguments by their place in the call, and choices between forms that go by an argument. */
export type Message = readonly (string | number | Choice)[];

type Choice =
  { readonly plural: number; readonly forms: Forms } | { readonly select: number; readonly forms: Forms };
type Forms = Readonly<Record<string, Message>>;

/** Whole numbers are plain decimal digits in every language. */
export function formatMessage(message: Message, values: readonly Argument[], language: string): string {
  let text = '';
  const write = (message: Message) => {
    for (const part of message) {
      if (typeof part === 'string') text += part;
      else if (typeof part === 'number') text += wordsOf(values[part], text);
      else if ('plural' in part) write(pluralForm(Number(values[part.plural]), part.forms, language));
      else write(selectForm(wordsOf(values[part.select]), part.forms));
    }
  };
  write(message);
  return text;
}

/** What ends where a sentence begins: no text, a line or a sentence, but neither "z. B." nor "4." */
const sentenceStart = /(^|\n|[^\s\d.]{3}[.!?]\s+)(<\w+>|[¿¡«„“"])*$/;

/** An argument behind the text so far. A name that begins a sentence gets a capital. */
function wordsOf(value: Argument | undefined, before = '…'): string {
  if (typeof value !== 'object') return `${value}`;
  return sentenceStart.test(before) ? value.capital : value.small;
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
  return forms[names.find(name => Object.hasOwn(forms, name)) ?? 'other'] ?? [];
}

/** The form for a name or a number. */
function selectForm(value: string, forms: Forms): Message {
  return forms[findOption(Object.keys(forms), value) ?? 'other'] ?? [];
}

/**
 * The option that stands for a name: "Minor7♭5" for "minor 7♭5", since options hold letters, digits and accidentals only.
 * Their case doesn't matter, but M7 and m7 are two chords.
 */
export function findOption(options: readonly string[], name: string): string | undefined {
  const find = (form: (name: string) => string) => options.find(option => form(option) === form(name));
  return find(joined) ?? find(name => joined(name.replace(/[\p{Lu}\p{Ll}]{2,}/gu, inCapitals)));
}

const joined = (name: string) => name.replace(/[^\p{L}\p{M}\p{N}♯♭♮]/gu, '');

/** The same letters for a Turkish i with and without its dot. */
const inCapitals = (word: string) => word.toUpperCase().replaceAll('İ', 'I');

const rules = new Map<string, Intl.PluralRules>();

function pluralRules(language: string): Intl.PluralRules {
  let found = rules.get(language);
  if (!found) {
    found = new Intl.PluralRules(language);
    rules.set(language, found);
  }
  return found;
}
