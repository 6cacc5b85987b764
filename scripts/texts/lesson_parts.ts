/** Splits lessons into printable parts, each with its address on the test page tests/pages/any_page.html. */
import { type Block, sharedAtStart } from '../../src/blocks/block';
import type { Text } from '../../src/blocks/text_blocks';
import { Lesson } from '../../src/lessons/lesson';
import { type LessonRecap, questionMaker } from '../../src/lessons/lesson_content';
import { loadLesson } from '../../src/lessons/load_lesson';
import type { QuizQuestion } from '../../src/quizzes/question';
import { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';
import type { QuizType } from '../../src/quizzes/quiz_type';
import { memberFromName } from '../../src/utils/enumeration';
import { type Say, usualDisplay, writeBlocks } from './write_blocks';

export const lessonsNamed = (names: readonly string[]): Lesson[] =>
  names.map(name => {
    const lesson = memberFromName(Lesson.values, name);
    if (lesson) return lesson;
    const all = Lesson.values.map(({ memberName }) => memberName).join(', ');
    throw new Error(`There is no lesson ${name}. The lessons are: ${all}.`);
  });

interface LessonPart {
  readonly address: string;
  /** Returns the part as lines of text. */
  readonly write: (say: Say) => string[];
}

/** Returns the lesson's introduction, chapters and recap. */
export async function lessonParts(lesson: Lesson, localeName: string): Promise<LessonPart[]> {
  const content = await loadLesson(lesson);
  const ids = lesson.chapterIds({ localeName });
  const chapters = content.chapters.filter(({ id }) => ids.includes(id));
  const address = `#${localeName}/${lesson.memberName}`;
  return [
    {
      address,
      write: say => [
        `# ${lesson.memberName}: ${say(texts => lesson.title(texts))}`,
        say(texts => lesson.introduction(texts)),
      ],
    },
    ...chapters.map(({ title, blocks }, index) => ({
      address: `${address}/${index + 1}`,
      write: (say: Say) => [
        `\n## ${index + 1}. ${say(title)}`,
        ...writeBlocks(blocks, say, { ...sharedAtStart, ...content.shared }),
      ],
    })),
    {
      address: `${address}/recap`,
      write: say => [`\n## ${say(texts => texts.pageLessonRecap)}`, ...writeRecap(content.recap, say)],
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

/** Prints the recap, and for each of its controls the lines that a press on the control adds. */
function writeRecap(recap: LessonRecap, say: Say): string[] {
  const blocks = (choices: object) => recap.blocks({ ...recap.start, ...choices }, usualDisplay);
  const lines = writeBlocks(blocks({}), say);
  for (const { label, choices } of otherChoices(blocks({}))) {
    const more = writeBlocks(blocks(choices), say).filter(line => !lines.includes(line));
    if (more.length) lines.push(`[ ${say(label)} ]`, ...more);
  }
  return lines;
}

/** Returns the choices that the controls offer besides the current choices. Also searches nested blocks. */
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
