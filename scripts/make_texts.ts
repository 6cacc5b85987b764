// Makes the type of the texts catalogue from the English texts, so that a wrong key or a missing argument is
// a type error. Run it after adding an English text, or after changing the arguments of one.
import { readFileSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { argumentsOf } from '../src/l10n/message_arguments';
import { readAreas } from './message_files';

const target = new URL('../src/l10n/app_localizations.ts', import.meta.url);

function catalogueType(areas: ReadonlyMap<string, Readonly<Record<string, string>>>): string {
  const members = [...areas].map(([area, texts]) =>
    [`  // ${area}`, ...Object.entries(texts).map(([key, text]) => `  ${member(key, text)}`)].join('\n'),
  );
  return `// biome-ignore-all format: made by scripts/make_texts.ts from the English texts.

/**
 * The texts of one language: a text without arguments is a member, one with arguments an operation.
 * Texts may hold inline tags (\`<b>\`, \`<i>\`, \`<hl>\`, \`<question/>\`): show those with a styled text.
 */
export interface AppLocalizations {
  /** The language that the texts are in, such as "de" or "zh_Hant". */
  readonly localeName: string;

${members.join('\n\n')}
}
`;
}

function member(key: string, text: string): string {
  const parameters = [...argumentsOf(key, text)].map(([name, type]) => `${name}: ${type}`);
  return parameters.length ? `${key}(${parameters.join(', ')}): string;` : `readonly ${key}: string;`;
}

/** Whether the type that the code uses is the one that the English texts ask for. */
export function isTypeUpToDate(): boolean {
  return readFileSync(target, 'utf8') === catalogueType(readAreas('en'));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  writeFileSync(target, catalogueType(readAreas('en')));
}
