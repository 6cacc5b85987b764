/**
 * Vite plugin that provides the parsed texts as the module `virtual:texts`. The module contains the English texts. The
 * app loads other languages, and the texts of lessons and quizzes, from separate files when it needs them.
 */
import type { Plugin } from 'vite';
import { argumentsOf } from './message_arguments.ts';
import {
  isLessonArea,
  isNameArea,
  messageFile,
  readAreaNames,
  readLocaleNames,
  readMessages,
} from './message_files.ts';
import { readMessage } from './read_message.ts';

const prefix = '\0virtual:texts';

interface Chunk {
  readonly name: string;
  readonly locale: string;
  readonly areas: readonly string[];
}

function listChunks(nameOf: (locale: string) => string, contains: (area: string) => boolean): Chunk[] {
  return readLocaleNames()
    .map(locale => ({ name: nameOf(locale), locale, areas: readAreaNames(locale).filter(contains) }))
    .filter(({ areas }) => areas.length > 0);
}

/** Lists the files with all texts that aren't part of lessons. The service worker relies on the prefix "texts_". */
const appChunks = () =>
  listChunks(
    locale => `texts_${locale}`,
    area => !isLessonArea(area),
  );
const lessonChunks = () =>
  listChunks(locale => (locale === 'en' ? 'lesson_texts' : `texts_${locale}_lessons`), isLessonArea);

/** Returns the parsed texts for one file of the build. Skips texts whose key no longer exists in English. */
function readTexts({ locale, areas }: Chunk): Record<string, unknown> {
  const texts: Record<string, unknown> = {};
  for (const area of areas) {
    const english = readMessages('en', area);
    for (const [key, text] of Object.entries(readMessages(locale, area))) {
      if (english[key] === undefined) continue;
      const names = [...argumentsOf(key, english[key]).keys()];
      const isSmallName = isNameArea(area) && /^\p{Ll}/u.test(text);
      texts[key] = names.length ? readMessage(text, names) : isSmallName ? { small: text } : text;
    }
  }
  return texts;
}

export function texts(): Plugin {
  return {
    name: 'texts',
    resolveId: id => (id.startsWith(prefix.slice(1)) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(prefix)) return;
      const chunk = [...appChunks(), ...lessonChunks()].find(({ name }) => id === `${prefix}/${name}`);
      if (chunk) {
        for (const area of chunk.areas) this.addWatchFile(messageFile(chunk.locale, area));
        return `export default ${JSON.stringify(readTexts(chunk))}`;
      }
      const loaders = (chunks: Chunk[]) =>
        chunks.map(({ locale, name }) => `${locale}: () => import('virtual:texts/${name}')`);
      return `
        export { default as english } from 'virtual:texts/texts_en';
        export const languages = { ${loaders(appChunks().filter(({ locale }) => locale !== 'en'))} };
        export const lessons = { ${loaders(lessonChunks())} };`;
    },
  };
}
