/** Translates texts, and records the translation keys that each text uses. */
import type { Text } from '../../src/blocks/text_blocks';
import type { LessonTexts } from '../../src/l10n/lesson_texts';
import { folderOf, localeFromStr } from '../../src/l10n/locale';
import { addLessonTexts, lookupAppLocalizations } from '../../src/l10n/texts';
import { readAreas, readLocaleNames } from './message_files';

/** Use of a text: its translation key, its arguments, and the resulting words. */
interface TextUse {
  readonly key: string;
  readonly values: readonly unknown[];
  readonly words: string;
}

/** Returns the folder of a language from the command line. Throws an error if there is no such folder. */
function folderNamed(language: string): string {
  const folder = folderOf(language);
  if (readLocaleNames().includes(folder)) return folder;
  throw new Error(
    `Unknown language "${language}". The first argument must be one of: ${readLocaleNames().join(', ')}.`,
  );
}

export class WatchedTexts {
  private uses: TextUse[] = [];

  private constructor(
    readonly texts: LessonTexts,
    private readonly translated: ReadonlySet<string>,
  ) {}

  static async load(language: string): Promise<WatchedTexts> {
    const folder = folderNamed(language);
    const app = await lookupAppLocalizations(localeFromStr(language));
    const all = await addLessonTexts(app);
    const keys = [...readAreas(folder).values()].flatMap(messages => Object.keys(messages));
    const watched = new WatchedTexts(all, new Set(keys));
    // Lesson texts are in `all`, but the chord names that are inserted into lesson texts come from `app`.
    for (const texts of [all, app]) watched.watch(texts);
    return watched;
  }

  isTranslated(key: string): boolean {
    return this.translated.has(key);
  }

  /** Translates a text. `uses` lists this text and the texts inserted into it, such as the name of a chord. */
  toWords(text: Text): { readonly words: string; readonly uses: readonly TextUse[] } {
    if (typeof text === 'string') return { words: text, uses: [] };
    const uses: TextUse[] = [];
    this.uses = uses;
    const words = text(this.texts);
    this.uses = [];
    return { words, uses };
  }

  private watch(texts: object): void {
    for (const [key, member] of Object.entries(texts)) {
      if (key === 'localeName') continue;
      const record = (key: string, values: readonly unknown[], words: string) => {
        this.uses.push({ key, values, words });
        return words;
      };
      const get = () => {
        if (typeof member !== 'function') return record(key, [], member);
        if (key === 'inSentence') return (name: string) => record(name, [], member(name));
        return (...values: unknown[]) => record(key, values, member(...values));
      };
      Object.defineProperty(texts, key, { get });
    }
  }
}
