/**
 * The texts as they lie in src/l10n/messages/: a folder a locale, in it a file an area. The areas in its folder
 * `lessons/` make a catalogue of their own, which is loaded with the first lesson or quiz.
 */
import { readdirSync, readFileSync } from 'node:fs';

export type Messages = Readonly<Record<string, string>>;
/** The texts of a locale by area, such as "library" or "lessons/quiz". */
export type Areas = ReadonlyMap<string, Messages>;

const root = new URL('../src/l10n/messages/', import.meta.url);

export function readAreas(locale: string): Areas {
  const files = readdirSync(new URL(`${locale}/`, root), { recursive: true, encoding: 'utf8' });
  const areas = files.filter(file => file.endsWith('.json')).map(file => file.replace('.json', ''));
  return new Map(areas.sort().map(area => [area, readMessages(messageFile(locale, area))]));
}

export function messageFile(locale: string, area: string): URL {
  return new URL(`${locale}/${area}.json`, root);
}

function readMessages(file: URL): Messages {
  return JSON.parse(readFileSync(file, 'utf8'));
}

/** Whether an area belongs to the catalogue of lessons and quizzes. */
export function isLessonArea(area: string): boolean {
  return area.startsWith('lessons/');
}

/** All locales that have a folder. */
export function readLocaleNames(): string[] {
  return readdirSync(root).sort();
}
