/**
 * Hands the texts to the app as the module `virtual:texts`: the English ones at once, the other languages and the
 * texts of lessons and quizzes as chunks of their own.
 */
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { isLessonArea, messageFile, readAreas, readLocaleNames } from './message_files.ts';

const prefix = '\0virtual:texts';

/** The chunk of a locale. Those that begin with "texts_" are kept for offline use only where they are read. */
function chunkName(locale: string, ofLessons: boolean): string {
  if (!ofLessons) return `texts_${locale}`;
  return locale === 'en' ? 'lesson_texts' : `texts_${locale}_lessons`;
}

export function texts(): Plugin {
  return {
    name: 'texts',
    resolveId: id => (id.startsWith(prefix.slice(1)) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(prefix)) return;
      const messages = (locale: string, ofLessons: boolean) => {
        const areas = [...readAreas(locale)].filter(([area]) => isLessonArea(area) === ofLessons);
        for (const [area] of areas) this.addWatchFile(fileURLToPath(messageFile(locale, area)));
        return JSON.stringify(Object.assign({}, ...areas.map(([, texts]) => texts)));
      };
      const chunks = [false, true]
        .flatMap(ofLessons => readLocaleNames().map(locale => ({ locale, ofLessons })))
        .filter(({ locale, ofLessons }) => ofLessons || locale !== 'en')
        .map(chunk => ({ ...chunk, name: chunkName(chunk.locale, chunk.ofLessons) }));
      const asked = chunks.find(({ name }) => id === `${prefix}/${name}`);
      if (asked) return `export default ${messages(asked.locale, asked.ofLessons)}`;

      const loaders = (ofLessons: boolean) =>
        chunks
          .filter(chunk => chunk.ofLessons === ofLessons && messages(chunk.locale, ofLessons) !== '{}')
          .map(({ locale, name }) => `${locale}: () => import('virtual:texts/${name}')`);
      return `
        export const english = ${messages('en', false)};
        export const languages = { ${loaders(false)} };
        export const lessons = { ${loaders(true)} };`;
    },
  };
}
