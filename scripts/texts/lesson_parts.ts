/** Splits lessons into chapters, recaps and questions, and converts them to text. */
import { type Block, sharedAtStart } from '../../src/blocks/block';
import type { Text } from '../../src/blocks/text_blocks';
import { Lesson } from '../../src/lessons/lesson';
import { type LessonRecap, questionMaker } from '../../src/lessons/lesson_content';
import { loadLesson } from '../../src/lessons/load_lesson';
import type { QuizQuestion } from '../../src/quizzes/question';
import { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';
import type { QuizType } from '../../src/quizzes/quiz_type';
import { memberFromName } from '../../src/utils/enumeration';
import { type ToWords, usualDisplay, writeBlocks } from './write_blocks';

export const lessonsNamed = (names: readonly string[]): Lesson[] =>
  names.map(name => {
    const lesson = memberFromName(Lesson.values, name);
    if (lesson) return lesson;
    const all = Lesson.values.map(({ memberName }) => memberName).join(', ');
    throw new Error(`There is no lesson ${name}. The lessons are: ${all}.`);
  });

interface LessonPart {
  /** URL fragment with which the test page any_page.html shows this part of the lesson: "#en/majorPentatonic/3". */
  readonly address: string;
  /** Returns this part of the lesson as lines of text. */
  readonly write: (toWords: ToWords) => string[];
}

/** Returns the introduction, the chapters and the recap of a lesson. */
export async function lessonParts(lesson: Lesson, localeName: string): Promise<LessonPart[]> {
  const content = await loadLesson(lesson);
  const ids = lesson.chapterIds({ localeName });
  const chapters = content.chapters.filter(({ id }) => ids.includes(id));
  const address = `#${localeName}/${lesson.memberName}`;
  return [
    {
      address,
      write: toWords => [
        `# ${lesson.memberName}: ${toWords(texts => lesson.title(texts))}`,
        toWords(texts => lesson.introduction(texts)),
      ],
    },
    ...chapters.map(({ title, blocks }, index) => ({
      address: `${address}/${index + 1}`,
      write: (toWords: ToWords) => [
        `\n## ${index + 1}. ${toWords(title)}`,
        ...writeBlocks(blocks, toWords, { ...sharedAtStart, ...content.shared }),
      ],
    })),
    {
      address: `${address}/recap`,
      write: toWords => [
        `\n## ${toWords(texts => texts.pageLessonRecap)}`,
        ...writeRecap(content.recap, toWords),
      ],
    },
  ];
}

interface AskedQuestion {
  readonly address: string;
  readonly question: QuizQuestion;
}

/** Creates `count` questions of each difficulty. */
export async function sampleQuestions(
  lesson: Lesson,
  type: QuizType,
  localeName: string,
  count: number,
): Promise<AskedQuestion[]> {
  const make = questionMaker(await loadLesson(lesson), type);
  return [QuizDifficulty.easy, QuizDifficulty.normal, QuizDifficulty.hard].flatMap(difficulty =>
    Array.from({ length: count }, (_, number) => ({
      address: `#${localeName}/${lesson.memberName}/${type.memberName}/${difficulty.memberName}/${number}`,
      question: make(number, difficulty),
    })),
  );
}

/** Returns the recap of a lesson as lines of text, including the lines that appear only after a control is used. */
function writeRecap(recap: LessonRecap, toWords: ToWords): string[] {
  const blocks = (choices: object) => recap.blocks({ ...recap.start, ...choices }, usualDisplay);
  const lines = writeBlocks(blocks({}), toWords);
  for (const { label, choices } of otherChoices(blocks({}))) {
    const more = writeBlocks(blocks(choices), toWords).filter(line => !lines.includes(line));
    if (more.length) lines.push(`[ ${toWords(label)} ]`, ...more);
  }
  return lines;
}

/** Returns all choices that learners can select with the controls in these blocks, except the current choices. */
function otherChoices(blocks: readonly Block[]): { label: Text; choices: object }[] {
  return blocks.flatMap(block => {
    if (block.kind === 'box' || block.kind === 'sideBySide') return otherChoices(block.blocks);
    if (block.kind === 'segments') {
      return block.options
        .filter(({ value }) => value !== block.value)
        .map(({ value, label, also }) => ({ label, choices: { [block.choice]: value, ...also } }));
    }
    if (block.kind !== 'switch' && block.kind !== 'iconToggle') return [];
    const label = block.kind === 'iconToggle' ? block.label : block.value ? block.offLabel : block.onLabel;
    return [{ label, choices: { [block.choice]: !block.value } }];
  });
}
