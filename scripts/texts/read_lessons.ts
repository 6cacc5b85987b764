/** Prints lessons and their questions in a language as a learner reads them: `npm run read -- fr majorPentatonic`. */
import { parseArgs } from 'node:util';
import type { Block } from '../../src/blocks/block';
import type { Text } from '../../src/blocks/text_blocks';
import { Lesson } from '../../src/lessons/lesson';
import type { LessonContent, LessonRecap } from '../../src/lessons/lesson_content';
import { questionMaker } from '../../src/lessons/lesson_content';
import { loadLesson } from '../../src/lessons/load_lesson';
import { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';
import type { QuizType } from '../../src/quizzes/quiz_type';
import { memberFromName } from '../../src/utils/enumeration';
import { sampleQuestion } from './sample_question';
import { WatchedTexts } from './watched_texts';
import { sharedAtStart, usualDisplay, writeBlocks } from './write_blocks';

const { values: options, positionals } = parseArgs({
  options: { keys: { type: 'boolean', default: false } },
  allowPositionals: true,
});
const [language = '', ...names] = positionals;
const watched = await WatchedTexts.load(language);

/** In plain letters, with the keys of those texts that are still English, or of all. */
function say(text: Text): string {
  const { words, uses } = watched.say(text);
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

/** The recap as it opens, then what else it says after each press on one of its controls. */
function writeRecap(recap: LessonRecap): string[] {
  const blocks = (choices: object) => recap.blocks({ ...recap.start, ...choices }, usualDisplay);
  const lines = writeBlocks(blocks({}), say);
  for (const { label, choices } of otherChoices(blocks({}))) {
    const more = writeBlocks(blocks(choices), say).filter(line => !lines.includes(line));
    if (more.length) lines.push(`[ ${say(label)} ]`, ...more);
  }
  return lines;
}

/** What else the learner can choose, wherever the controls lie. */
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

/** Each question in the words that a learner may meet: one example with its right answer, and all answers offered. */
function writeQuestions(content: LessonContent, quizType: QuizType, address: string): string[] {
  const make = questionMaker(content, quizType);
  const found = new Map<string, { example: string[]; answers: Set<string> }>();
  for (const difficulty of [QuizDifficulty.easy, QuizDifficulty.normal, QuizDifficulty.hard]) {
    for (let number = 0; number < 60; number++) {
      const { questionText, example, choices } = sampleQuestion(make, difficulty, number);
      const { text, subtitle } = questionText;
      const question = `? ${say(text)}${subtitle ? ` / ${say(subtitle)}` : ''}`;
      let entry = found.get(question);
      if (!entry) {
        const right = choices.find(({ correct }) => correct);
        const explanation = right?.example ? writeBlocks([right.example], say) : [];
        entry = {
          example: [
            `${question}  ${address}/${difficulty.memberName}/${number}`,
            ...writeBlocks([example], say),
            `= ${say(right?.text ?? '')}`,
            ...explanation,
          ],
          answers: new Set(),
        };
        found.set(question, entry);
      }
      for (const { text } of choices) entry.answers.add(say(text));
    }
  }
  return [...found.values()].map(({ example, answers }) =>
    [...example, [...answers].join(', ')].join('\n  '),
  );
}

async function writeLesson(lesson: Lesson): Promise<string> {
  const content = await loadLesson(lesson);
  const shared = { ...sharedAtStart, ...content.shared };
  const ids = lesson.chapterIds(watched.texts);
  const chapters = content.chapters.filter(({ id }) => ids.includes(id));
  return [
    `# ${lesson.memberName}: ${say(texts => lesson.title(texts))}`,
    say(texts => lesson.introduction(texts)),
    ...chapters.flatMap(({ title, blocks }, index) => [
      `\n## ${index + 1}. ${say(title)}`,
      ...writeBlocks(blocks, say, shared),
    ]),
    `\n## ${say(texts => texts.pageLessonRecap)}`,
    ...writeRecap(content.recap),
    ...lesson.quizTypes.flatMap(type => [
      `\n## ${say(texts => type.str(texts))}`,
      ...writeQuestions(content, type, `#${language}/${lesson.memberName}/${type.memberName}`),
    ]),
  ].join('\n');
}

const lessons = names.map(name => {
  const lesson = memberFromName(Lesson.values, name);
  if (!lesson)
    throw new Error(
      `No lesson is called ${name}. There are ${Lesson.values.map(it => it.memberName).join(', ')}.`,
    );
  return lesson;
});
for (const lesson of lessons.length ? lessons : Lesson.values) console.log(`${await writeLesson(lesson)}\n`);
