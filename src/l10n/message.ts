// Formats translated texts with arguments, plural forms and other options.

export type Argument = string | number | NameForms;

/** Two forms of a name: `small` for use inside a sentence, `capital` for the start of a sentence. */
export interface NameForms {
  readonly small: string;
  readonly capital: string;
}

/** Parsed text: a list of strings, indices of the arguments to insert, and choices that depend on an argument. */
export type Message = readonly (string | number | Choice)[];

type Choice =
  { readonly plural: number; readonly forms: Forms } | { readonly select: number; readonly forms: Forms };
type Forms = Readonly<Record<string, Message>>;

/** Inserts arguments into a parsed text. Writes numbers with the digits 0 to 9 in every language. */
export function formatMessage(message: Message, values: readonly Argument[], language: string): string {
  let text = '';
  const write = (message: Message) => {
    for (const part of message) {
      if (typeof part === 'string') text += part;
      else if (typeof part === 'number') text += argumentText(values[part], text);
      else if ('plural' in part) write(pluralForm(Number(values[part.plural]), part.forms, language));
      else write(selectForm(argumentText(values[part.select]), part.forms));
    }
  };
  write(message);
  return text;
}

/** Matches a text after which a new sentence starts. Doesn't match after abbreviations such as "z. B." and "4." */
const sentenceStart = /(^|\n|[^\s\d.]{3}[.!?]\s+)(<\w+>|[¿¡«„“"])*$/;

/** Converts an argument of a translated text to a string. Capitalises a name if it is the first word of a sentence. */
function argumentText(value: Argument | undefined, before = '…'): string {
  if (typeof value !== 'object') return `${value}`;
  return sentenceStart.test(before) ? value.capital : value.small;
}

const exactForms = ['zero', 'one', 'two'];
const nearestForms: Readonly<Record<string, readonly string[]>> = { two: ['two', 'few'] };

/**
 * Selects the plural form for a number: the form for exactly this number (such as `=1` or `one`), otherwise the form
 * for the language's plural category, otherwise `other`.
 */
function pluralForm(count: number, forms: Forms, language: string): Message {
  const category = pluralRules(language).select(count);
  const names = [`=${count}`, exactForms[count] ?? category, ...(nearestForms[category] ?? [category])];
  return forms[names.find(name => Object.hasOwn(forms, name)) ?? 'other'] ?? [];
}

/** Returns the variant of a translated text for a value such as "minor", or the variant `other` if there is none. */
function selectForm(value: string, forms: Forms): Message {
  return forms[findOption(Object.keys(forms), value) ?? 'other'] ?? [];
}

/**
 * Returns the option that matches a name, such as "Minor7♭5" for "minor 7♭5". Options only contain letters, digits and
 * accidentals. Ignores upper and lower case, except for single letters, because M7 and m7 are different chords.
 */
export function findOption(options: readonly string[], name: string): string | undefined {
  const find = (form: (name: string) => string) => options.find(option => form(option) === form(name));
  return find(joined) ?? find(name => joined(name.replace(/[\p{Lu}\p{Ll}]{2,}/gu, inCapitals)));
}

const joined = (name: string) => name.replace(/[^\p{L}\p{M}\p{N}♯♭♮]/gu, '');

/** Converts a word to upper case. Replaces the Turkish "İ" by "I", so that both kinds of "i" compare as equal. */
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
