/** Prints lessons and their questions as learners read them: `npm run read -- fr majorPentatonic`. */
import { parseArgs } from 'node:util';
import type { Text } from '../../src/blocks/text_blocks';
import { Lesson } from '../../src/lessons/lesson';
import type { QuizType } from '../../src/quizzes/quiz_type';
import { lessonParts, lessonsNamed, sampleQuestions } from './lesson_parts';
import { WatchedTexts } from './watched_texts';
import { writeBlocks } from './write_blocks';

const { values: options, positionals } = parseArgs({
  options: { keys: { type: 'boolean', default: false } },
  allowPositionals: true,
});
const [language = '', ...names] = positionals;
const watched = await WatchedTexts.load(language);

/** Converts a text to plain words. Adds the translation key if the text is untranslated or `--keys` is set. */
function toWords(text: Text): string {
  const { words, uses } = watched.toWords(text);
  const keys = [...new Set(uses.map(({ key }) => key))];
  const english = keys.filter(key => !watched.isTranslated(key));
  const marks = [
    ...(english.length ? [`ENGLISH ${english.join(' ')}`] : []),
    ...(options.keys ? keys.filter(key => !english.includes(key)) : []),
  ];
  const plain = words
    .replace(/<question\/>/g, '[?]')
    .replace(/<\/?(b|hl)>/g, '*')
    .replace(/<\/?i>/g, '_');
  return (marks.length && words ? `‹${marks.join(' ')}› ` : '') + plain;
}

/** Prints each question of a quiz with one example, the right answer to the example, and all possible answers. */
async function writeQuiz(lesson: Lesson, type: QuizType): Promise<string[]> {
  const found = new Map<string, { example: string[]; answers: Set<string> }>();
  for (const { address, question } of await sampleQuestions(lesson, type, language, 60)) {
    const { questionText, example, choices } = question;
    const { text, subtitle } = questionText;
    const words = `? ${toWords(text)}${subtitle ? ` / ${toWords(subtitle)}` : ''}`;
    let entry = found.get(words);
    if (!entry) {
      const right = choices.find(({ correct }) => correct);
      entry = {
        example: [
          `${words}  ${address}`,
          ...writeBlocks([example], toWords),
          `= ${toWords(right?.text ?? '')}`,
          ...(right?.example ? writeBlocks([right.example], toWords) : []),
        ],
        answers: new Set(),
      };
      found.set(words, entry);
    }
    for (const { text } of choices) entry.answers.add(toWords(text));
  }
  const questions = [...found.values()].map(({ example, answers }) =>
    [...example, [...answers].join(', ')].join('\n  '),
  );
  return [`\n## ${toWords(texts => type.str(texts))}`, ...questions];
}

async function writeLesson(lesson: Lesson): Promise<string> {
  const parts = await lessonParts(lesson, language);
  const quizzes = await Promise.all(lesson.quizTypes.map(type => writeQuiz(lesson, type)));
  return [...parts.flatMap(({ write }) => write(toWords)), ...quizzes.flat()].join('\n');
}

const lessons = names.length ? lessonsNamed(names) : Lesson.values;
for (const lesson of lessons) console.log(`${await writeLesson(lesson)}\n`);
