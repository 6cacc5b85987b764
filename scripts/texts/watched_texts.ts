/** The texts of a language, and which of them a sentence is made of. */
import type { Text } from '../../src/blocks/text_blocks';
import type { LessonTexts } from '../../src/l10n/lesson_texts';
import { folderOf, localeFromStr } from '../../src/l10n/locale';
import { addLessonTexts, lookupAppLocalizations } from '../../src/l10n/texts';
import { readAreas, readLocaleNames } from './message_files';

/** A text of the catalogue that was asked for, and what was put into it. */
interface TextUse {
  readonly key: string;
  readonly values: readonly unknown[];
  readonly words: string;
}

/** The folder of a language that somebody named. */
function folderNamed(language: string): string {
  const folder = folderOf(language);
  if (readLocaleNames().includes(folder)) return folder;
  throw new Error(`Name a language first, one of ${readLocaleNames().join(', ')}.`);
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
    // Names inside sentences come from the first catalogue, everything else from the second.
    for (const texts of [all, app]) watched.watch(texts);
    return watched;
  }

  isTranslated(key: string): boolean {
    return this.translated.has(key);
  }

  /** Says something, and tells which texts it took, the outermost first. */
  say(text: Text): { readonly words: string; readonly uses: readonly TextUse[] } {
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
      const note = (key: string, values: readonly unknown[], words: string) => {
        this.uses.push({ key, values, words });
        return words;
      };
      const get = () => {
        if (typeof member !== 'function') return note(key, [], member);
        if (key === 'inSentence') return (name: string) => note(name, [], member(name));
        return (...values: unknown[]) => note(key, values, member(...values));
      };
      Object.defineProperty(texts, key, { get });
    }
  }
}
