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
const languages = import.meta.glob<Areas>('./messages/*/index.ts', { import: 'default' });

const keysWithArguments = Object.keys(english).filter(key => english[key]?.includes('{'));

/** The English texts, for tests and for pages outside a `TextsProvider`. */
export const englishTexts = createTexts('en', english);

const loaded = new Map([['en', Promise.resolve(englishTexts)]]);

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
  const localeName = nameOf(locale);
  let texts = loaded.get(localeName);
  if (!texts) {
    texts = load(localeName);
    loaded.set(localeName, texts);
    texts.catch(() => loaded.delete(localeName));
  }
  return texts;
}

function nameOf({ language, script }: Locale): string {
  const code = currentCode(language);
  return code === 'zh' && (script === 'Hans' || script === 'Hant') ? `zh_${script}` : code;
}

async function load(localeName: string): Promise<AppLocalizations> {
  const folder = localeName === 'zh_Hans' ? 'zh' : localeName;
  const areas = await languages[`./messages/${folder}/index.ts`]?.();
  return createTexts(localeName, joinAreas(areas ?? {}));
}

function joinAreas(areas: Areas): Messages {
  return Object.assign({}, ...Object.values(areas));
}

/** A catalogue whose plain texts are plain members; a text with arguments is read when it is first used. */
export function createTexts(localeName: string, messages: Messages): AppLocalizations {
  const texts: Record<string, unknown> = { ...english, ...messages, localeName };
  for (const key of keysWithArguments) {
    const text = messages[key];
    texts[key] =
      text === undefined ? operation(key, english[key] ?? '', 'en') : operation(key, text, localeName);
  }
  return texts as unknown as AppLocalizations;
}

function operation(key: string, text: string, localeName: string): (...values: Argument[]) => string {
  const language = localeName.replace('_', '-');
  let read: { names: string[]; elements: ReturnType<typeof parseMessage> } | undefined;
  return (...values) => {
    read ??= { names: [...argumentsOf(key, english[key] ?? '').keys()], elements: parseMessage(text) };
    const { names, elements } = read;
    return formatMessage(
      elements,
      Object.fromEntries(names.map((name, i) => [name, values[i] ?? ''])),
      language,
    );
  };
}
