// The catalogue of all texts that the learner reads. English is always at hand and stands in for whatever
// another language lacks; every other language is loaded when it is asked for.
import type { AppLocalizations } from './app_localizations';
import { currentCode, type Locale, supportedLanguages } from './locale';
import { type Argument, formatMessage, parseMessage } from './message';
import { argumentsOf } from './message_arguments';

type Messages = Readonly<Record<string, string>>;
type Areas = Readonly<Record<string, Messages>>;

const english = joinAreas(
  import.meta.glob<Messages>('./messages/en/*.json', { eager: true, import: 'default' }),
);
const languages = import.meta.glob<Areas>('./languages/*.ts', { import: 'default' });

const keysWithArguments = Object.keys(english).filter(key => english[key]?.includes('{'));

/** The English texts, for tests and for pages outside a `TextsProvider`. */
export const englishTexts = createTexts('en', english);

/** Whether there are texts in a locale's language, whatever its script and country. */
export function isSupported(locale: Locale): boolean {
  const language = currentCode(locale.language);
  return supportedLanguages.some(name => name.split('_')[0] === language);
}

/** The texts of a locale. Its country doesn't matter; its script does for Chinese. */
export async function lookupAppLocalizations(locale: Locale): Promise<AppLocalizations> {
  if (!isSupported(locale)) {
    const name = [locale.language, locale.script, locale.country].filter(Boolean).join('_');
    throw new Error(
      `AppLocalizations.delegate failed to load unsupported locale "${name}". ` +
        'Please report this to the makers of the tool that generated the catalogue.',
    );
  }
  const code = currentCode(locale.language);
  const isScripted = code === 'zh' && (locale.script === 'Hans' || locale.script === 'Hant');
  const localeName = isScripted ? `zh_${locale.script}` : code;
  const folder = localeName === 'zh_Hans' ? 'zh' : localeName;
  const areas = await languages[`./languages/texts_${folder}.ts`]?.();
  return createTexts(localeName, joinAreas(areas ?? {}));
}

function joinAreas(areas: Areas): Messages {
  return Object.assign({}, ...Object.values(areas));
}

/** A catalogue: plain texts are plain members, a text with arguments is read when it is first used. */
export function createTexts(localeName: string, messages: Messages): AppLocalizations {
  const texts: Record<string, unknown> = { ...english, ...messages, localeName };
  for (const key of keysWithArguments) {
    const language = key in messages ? localeName.replace('_', '-') : 'en';
    texts[key] = operation(key, String(texts[key]), language);
  }
  return texts as unknown as AppLocalizations;
}

function operation(key: string, text: string, language: string): (...values: Argument[]) => string {
  let read: { names: string[]; elements: ReturnType<typeof parseMessage> } | undefined;
  return (...values) => {
    read ??= { names: [...argumentsOf(key, english[key] ?? '').keys()], elements: parseMessage(text) };
    const named = Object.fromEntries(read.names.map((name, i) => [name, values[i] ?? '']));
    return formatMessage(read.elements, named, language);
  };
}
