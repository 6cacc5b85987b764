/**
 * Reads the text files in src/l10n/messages/. Each language has a folder with one file for each area of the app, such
 * as "library". The app loads the areas in the subfolder lessons/ only when a lesson or quiz opens.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export type Messages = Readonly<Record<string, string>>;
/** Texts of a language, by area of the app. Examples of areas are "library" and "lessons/quiz". */
export type Areas = ReadonlyMap<string, Messages>;

const root = fileURLToPath(new URL('../../src/l10n/messages/', import.meta.url));

export function readAreas(locale: string): Areas {
  return new Map(readAreaNames(locale).map(area => [area, readMessages(locale, area)]));
}

export function readAreaNames(locale: string): string[] {
  // A language that is being added may have no folder yet.
  if (!existsSync(root + locale)) return [];
  const files = readdirSync(root + locale, { recursive: true, encoding: 'utf8' });
  return files
    .filter(file => file.endsWith('.json'))
    .map(file => file.replace('.json', ''))
    .sort();
}

export function readMessages(locale: string, area: string): Messages {
  const source = readFileSync(messageFile(locale, area), 'utf8');
  try {
    return parseMessages(source);
  } catch (error) {
    throw new Error(`${locale}/${area}.json: ${error instanceof Error ? error.message : error}`);
  }
}

export function messageFile(locale: string, area: string): string {
  return `${root}${locale}/${area}.json`;
}

/** Parses a text file. Throws an error if a key occurs twice, because `JSON.parse` would ignore the first text. */
export function parseMessages(source: string): Messages {
  const messages = JSON.parse(source);
  const keys = [...source.matchAll(/"((?:\\.|[^"\\])*)"\s*:\s*"(?:\\.|[^"\\])*"/g)].map(([, key]) => key);
  const repeated = keys.find((key, i) => keys.indexOf(key) < i);
  if (repeated) throw new Error(`the key ${repeated} occurs twice`);
  return messages;
}

/** Returns true for areas whose texts the app loads only when a lesson, a quiz or the changelog opens. */
export function isLessonArea(area: string): boolean {
  return area.startsWith('lessons/') || area === 'changelog';
}

/** Returns true for text files such as "chord_names", which contain names that the app inserts into sentences. */
export const isNameArea = (area: string): boolean => /^\w+_names$/.test(area);

/** Returns the names of the folders of all languages, such as "de" and "zh_Hant". */
export function readLocaleNames(): string[] {
  return readdirSync(root).sort();
}
