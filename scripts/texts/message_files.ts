/**
 * The texts as they lie in src/l10n/messages/: a folder a locale, in it a file an area. The areas in its folder
 * `lessons/` make a catalogue of their own, which is loaded with the first lesson or quiz.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export type Messages = Readonly<Record<string, string>>;
/** The texts of a locale by area, such as "library" or "lessons/quiz". */
export type Areas = ReadonlyMap<string, Messages>;

const root = fileURLToPath(new URL('../../src/l10n/messages/', import.meta.url));

export function readAreas(locale: string): Areas {
  return new Map(readAreaNames(locale).map(area => [area, readMessages(locale, area)]));
}

export function readAreaNames(locale: string): string[] {
  // A language that is being added has no folder yet.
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

/** Reads the texts of a file. Of a key that stands in it twice, JSON would keep the last one only. */
export function parseMessages(source: string): Messages {
  const messages = JSON.parse(source);
  const keys = [...source.matchAll(/"((?:\\.|[^"\\])*)"\s*:\s*"(?:\\.|[^"\\])*"/g)].map(([, key]) => key);
  const repeated = keys.find((key, i) => keys.indexOf(key) < i);
  if (repeated) throw new Error(`${repeated} stands in it twice`);
  return messages;
}

/** Whether an area belongs to the catalogue of lessons and quizzes. The changelog does too: no start waits for it. */
export function isLessonArea(area: string): boolean {
  return area.startsWith('lessons/') || area === 'changelog';
}

/** Whether an area holds names, which sentences take. The lesson on note names holds none. */
export const isNameArea = (area: string): boolean => /^\w+_names$/.test(area);

/** All locales that have a folder. */
export function readLocaleNames(): string[] {
  return readdirSync(root).sort();
}
