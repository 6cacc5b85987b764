/** Checks of quiz questions for tests. */

import { expect } from 'vitest';
import type { Text } from '../../blocks/text_blocks';
import type { QuestionMaker, QuizExample, QuizQuestion } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { Enumeration } from '../../utils/enumeration';
import { setEquals } from '../../utils/sets';
import { everyText, strayFrets, tonesAbove } from '../lessons/lesson_checks';
import { answerFaults, keysOf, notesAbove } from './answer_checks';
import { explain } from './explanation';
import { chords, meaningOf, noteOf, say, scales } from './name_checks';

const difficulties = [QuizDifficulty.easy, QuizDifficulty.normal, QuizDifficulty.hard];
/** MIDI keys of the lowest and highest note on a guitar: the open low E string, and fret 24 of the high E string. */
const [lowestKey, highestKey] = [40, 88];

/** Converts a question or example to a string, so that tests can compare questions. */
const toText = (question: QuizQuestion | QuizExample) =>
  JSON.stringify(question, (_, value) => {
    if (typeof value === 'function') return say(value);
    if (value instanceof Enumeration) return `${value}`;
    return value instanceof Set ? [...value] : value;
  });

/** True if the explanation of a wrong answer only shows the same picture as the question. */
function repeatsQuestion(question: QuizQuestion): boolean {
  const { example, choices } = question;
  const wrong = choices.find(choice => !choice.correct && choice.example);
  const isAnswerHidden = example.kind === 'diagram' || example.kind === 'questionMark';
  if (!isAnswerHidden || !wrong || !choices.find(({ correct }) => correct)?.example) return false;
  return explain(question, wrong).some(explained => toText(explained.example) === toText(example));
}

/** True if an answer names the notes of the right answer from another root, as Edim7 does for Gdim7. */
function hasSameNotes(right: string, answer: string): boolean {
  const [one, other] = [right, answer].map(name => meaningOf(name, chords) ?? meaningOf(name, scales));
  if (!one?.root || !other?.root || one.root === other.root) return false;
  const notes = new Set(notesAbove(one.root, one.tones));
  return setEquals(notes, new Set(notesAbove(other.root, other.tones)));
}

/**
 * True if the notes of a question fit two of its answers. For example, without a seventh, the same notes can be min13 or
 * minMaj13.
 */
function fitsTwoTypes({ example, choices }: QuizQuestion): boolean {
  const right = choices.find(({ correct }) => correct);
  const root = right?.example && 'rootKey' in right.example ? right.example.rootKey : undefined;
  if (!right || !root) return false;
  const heard = tonesAbove(root, keysOf(example));
  if (heard.length < 3) return false;
  const tonesOf = (text: Text) => {
    const meaning = meaningOf(say(text), chords);
    return meaning?.root && meaning.root.realIndex !== root.realIndex ? [] : (meaning?.tones ?? []);
  };
  const unheard = tonesOf(right.text).filter(tone => [3, 4, 10, 11].includes(tone) && !heard.includes(tone));
  return choices.some(({ text }) => {
    const tones = tonesOf(text);
    return heard.every(tone => tones.includes(tone)) && unheard.some(tone => !tones.includes(tone));
  });
}

/** Returns the names of the roots in answers such as "A♭min", and of the keys in diagrams and formulas with notes. */
function namesOfRoots(labels: readonly string[], examples: readonly QuizExample[]): string[] {
  const isOnRoot = (label: string) => (meaningOf(label, chords) ?? meaningOf(label, scales))?.root;
  const answers = labels.filter(isOnRoot).flatMap(label => /^.[♯♭𝄪𝄫]?/u.exec(label) ?? []);
  const keys = examples.flatMap(example => {
    const showsNotes = !('hint' in example) || example.hint === DiagramHint.notes;
    return (showsNotes && 'rootKey' in example && example.rootKey?.symbol) || [];
  });
  return [...answers, ...keys];
}

/** True if a learner sees two names of the same root, such as A♭ and G♯, in a question and the explanation of an answer. */
const hasTwoNames = (question: QuizQuestion, labels: readonly string[]): boolean =>
  question.choices.some(choice => {
    const explained = explain(question, choice).map(({ example }) => example);
    const names = new Set(namesOfRoots(labels, [question.example, ...explained]));
    return new Set(Array.from(names, noteOf)).size < names.size;
  });

function faults(question: QuizQuestion): string[] {
  const { questionText, example, choices } = question;
  const examples = [example, ...choices.flatMap(({ example }) => example ?? [])];
  const labels = choices.map(({ text }) => say(text));
  const right = labels[choices.findIndex(({ correct }) => correct)] ?? '';
  const hasAllTexts = [...labels, ...everyText([questionText, examples]).map(say)].every(
    text => typeof text === 'string' && !text.includes('undefined'),
  );
  const checks = {
    'not exactly one right answer': choices.filter(({ correct }) => correct).length !== 1,
    'fewer than two answers': choices.length < 2,
    'the same answer twice': new Set(labels).size < labels.length,
    'two names of the same notes': labels.some(label => hasSameNotes(right, label)),
    'notes that fit two answers': fitsTwoTypes(question),
    'a missing text': !hasAllTexts,
    'a note outside the range of a guitar': examples
      .flatMap(keysOf)
      .some(key => key < lowestKey || key > highestKey),
    'an explanation that repeats the question': repeatsQuestion(question),
    'a scale or arpeggio over a drone without its root': examples.some(
      example =>
        example.kind === 'sound' &&
        example.drone !== undefined &&
        !tonesAbove(example.drone, example.midiKeys).includes(0),
    ),
    'a chord played as single notes':
      example.kind === 'sound' && /<b>chord/.test(say(questionText.text)) && !example.chord,
    'no fret number for finding the root':
      example.kind === 'diagram' &&
      example.fretNumbers === undefined &&
      example.hint === DiagramHint.none &&
      !example.frets.flat().includes(0) &&
      new Set(labels.map(label => meaningOf(label, chords)?.root)).size > 1,
    'a root with two names': hasTwoNames(question, labels),
    'a root that nobody uses, such as B𝄫 or C♭': labels.some(label =>
      /^([A-G](𝄪|𝄫)|[BE]♯|[CF]♭)/u.test(label),
    ),
    'a dot outside the diagram': examples.some(
      example => example.kind === 'diagram' && strayFrets(example).length > 0,
    ),
  };
  return [
    ...Object.entries(checks).flatMap(([fault, isFound]) => (isFound ? [fault] : [])),
    ...answerFaults(question),
  ];
}

/** Creates questions of each difficulty, one for each seed. The test fails if a question has a mistake. */
export function expectFairQuestions(make: QuestionMaker, seeds: number) {
  for (const difficulty of difficulties) {
    const hashes = new Set<string | number>();
    for (let index = 0; index < seeds; index++) {
      const seed = Math.imul(index, 0x9e3779b1) >>> 0;
      const question = make(seed, difficulty);
      const found = faults(question);
      if (found.length > 0) expect.fail(`${found} (${difficulty}, seed ${seed}): ${toText(question)}`);
      hashes.add(question.randomHash);
    }
    expect(hashes.size, 'different questions').toBeGreaterThan(1);
    expect(toText(make(7, difficulty))).toBe(toText(make(7, difficulty)));
  }
}
