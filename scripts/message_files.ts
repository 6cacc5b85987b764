// The texts as they lie in their folders: one a locale, in it one file an area.
import { readdirSync, readFileSync } from 'node:fs';

const root = new URL('../src/l10n/messages/', import.meta.url);

/** A locale's texts by area, in the order of the file names. */
export function readAreas(locale: string): Map<string, Record<string, string>> {
  const folder = new URL(`${locale}/`, root);
  const files = readdirSync(folder).filter(file => file.endsWith('.json'));
  return new Map(
    files
      .sort()
      .map(file => [file.replace('.json', ''), JSON.parse(readFileSync(new URL(file, folder), 'utf8'))]),
  );
}

/** All locales that have a folder. */
export function readLocaleNames(): string[] {
  return readdirSync(root).sort();
}
