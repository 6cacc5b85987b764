/**
 * Prints all sentences that the app creates from the given texts, and the pages that show each sentence:
 * `npm run sentences -- fr lessonScaleTitle lessons/quiz`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import type { Text } from '../../src/blocks/text_blocks';
import { folderOf } from '../../src/l10n/locale';
import type { Name } from '../../src/l10n/name';
import { Lesson } from '../../src/lessons/lesson';
import { ChordInversion } from '../../src/theory/chords/chord_inversion';
import { ChordType } from '../../src/theory/chords/chord_type';
import { ChordVoicingType } from '../../src/theory/chords/chord_voicing_type';
import { MusicNote } from '../../src/theory/notes/music_note';
import { ScaleSystemType } from '../../src/theory/scales/scale_system_type';
import { ScaleType } from '../../src/theory/scales/scale_type';
import { lessonParts, sampleQuestions } from './lesson_parts';
import { argumentsOf } from './message_arguments';
import { readAreas } from './message_files';
import { WatchedTexts } from './watched_texts';
import { writeBlocks } from './write_blocks';

const [language = '', ...wanted] = process.argv.slice(2);
const watched = await WatchedTexts.load(language);

interface Sentence {
  /** Values of the placeholders in the sentence, such as a chord name for `{chord}`. */
  readonly values: readonly unknown[];
  /** Addresses of pages that contain the sentence, with at most one address for each chapter, recap or quiz. */
  readonly addresses: Map<string, string>;
}

/** Maps each text's key to the sentences that learners see, with all placeholders filled in. */
const sentencesByKey = new Map<string, Map<string, Sentence>>();

/** Returns a function that translates a text, and records that the page at `address` contains this text. */
const recordAt = (address: string) => (text: Text) => {
  const place = address.split('/').slice(0, 3).join('/');
  const { words, uses } = watched.toWords(text);
  for (const { key, values, words } of uses) {
    const sentences: Map<string, Sentence> = sentencesByKey.get(key) ?? new Map();
    sentencesByKey.set(key, sentences);
    const sentence = sentences.get(words) ?? { values, addresses: new Map() };
    sentences.set(words, sentence);
    if (!sentence.addresses.has(place)) sentence.addresses.set(place, address);
  }
  return words;
};

async function readLessons(): Promise<void> {
  for (const lesson of Lesson.values) {
    for (const { address, write } of await lessonParts(lesson, language)) write(recordAt(address));
    for (const type of lesson.quizTypes) {
      for (const { address, question } of await sampleQuestions(lesson, type, language, 60)) {
        const { questionText, example, choices } = question;
        const record = recordAt(address);
        record(questionText.text);
        record(questionText.subtitle ?? '');
        for (const { text } of choices) record(text);
        writeBlocks([example, ...choices.flatMap(({ example }) => example ?? [])], record);
      }
    }
  }
}

function readLibrary(): void {
  const named = [
    ['scales', [...ScaleType.values.flatMap(({ subTypes }) => subTypes), ...ScaleSystemType.all]],
    ['chords', [...ChordType.values.flatMap(({ subTypes }) => subTypes), ...ChordVoicingType.all]],
    ['chords', ChordInversion.values],
  ] as const;
  for (const [page, things] of named) {
    const record = recordAt(`#${language}/${page}`);
    for (const thing of things) {
      record(texts => thing.title(texts, MusicNote.c));
      record(texts => thing.subtitle(texts, MusicNote.c));
    }
  }
}

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /(?<!\.test)\.tsx?$/.test(file) && !/^l10n\/(app_local|lesson_texts)/.test(file))
  .map(file => ({ file, source: readFileSync(`src/${file}`, 'utf8') }));

/** Returns the paths of all source files that use the text with this key. */
const filesWith = (key: string) => {
  const pattern = new RegExp(`\\b${key}\\b`);
  return sources.filter(({ source }) => pattern.test(source)).map(({ file }) => `src/${file}`);
};

/** Returns example sentences for a text. Texts with a number get an example for each plural form. */
function examples(key: string, types: readonly string[]): string[] {
  const member = Reflect.get(watched.texts, key);
  if (typeof member !== 'function') return [];
  // These numbers cover the plural forms of all languages.
  const values = types.includes('number') ? [0, 1, 2, 3, 5, 11, 21, 100] : ['…'];
  return values.map(value => `  ${value} → ${member(...types.map(() => value))}`);
}

function writePlaces({ addresses }: Sentence): string {
  const shown = [...addresses.values()].slice(0, 3).join(' ');
  return `  ${shown}${addresses.size > 3 ? ` and ${addresses.size - 3} more` : ''}`;
}

const writeValue = (value: unknown) =>
  typeof value === 'object' ? (value as Name).inSentence(watched.texts) : `${value}`;

function write(key: string, english: string, text: string | undefined): string {
  const types = [...argumentsOf(key, english).values()];
  const head = `${key}${text === undefined ? ' ENGLISH' : ''}: ${text ?? english}`;
  const sentences = sentencesByKey.get(key);
  if (!sentences) return [`${head}  ${filesWith(key).join(' ')}`, ...examples(key, types)].join('\n');
  if (!types.length) return head + [...sentences.values()].map(writePlaces).join('');
  const lines = [...sentences].map(
    ([words, sentence]) =>
      `  ${sentence.values.map(writeValue).join(', ')} → ${words}${writePlaces(sentence)}`,
  );
  return [head, ...lines.sort()].join('\n');
}

const english = readAreas('en');
for (const name of wanted) {
  const isKnown = english.has(name) || name in watched.texts;
  if (!isKnown) throw new Error(`There is no text or file with the name ${name}.`);
}
await readLessons();
readLibrary();
const own = readAreas(folderOf(language));
for (const [area, messages] of english) {
  for (const [key, text] of Object.entries(messages)) {
    if (wanted.length && !wanted.includes(area) && !wanted.includes(key)) continue;
    console.log(write(key, text, own.get(area)?.[key]));
  }
}
