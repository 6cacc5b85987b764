/*
 * Runs the question makers of the note lessons with the same 300 seeds each time and works out the
 * right answer a second way, from what the learner sees: the words of the question or the dots of
 * the diagram. Notes are compared by `realIndex`, not by name, so that the spelling of an
 * accidental doesn't matter. One test reads lesson content instead and measures the diagrams that
 * follow two subtitles.
 */
import { expect, test } from 'vitest';
import type { Text } from '../../blocks/text_blocks';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import type { QuestionMaker, QuizQuestion } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { noteAt } from '../../theory/neck/diagram_hint_condition';
import { MusicNote } from '../../theory/notes/music_note';
import { fretboardNoteChoices } from './fretboard_note_choices';
import { noteDistanceChoices } from './note_distance_choices';
import { content } from './note_names';
import { openStringNoteChoices } from './open_string_note_choices';
import { stringNoteChoices } from './string_note_choices';
import { tuningChoices } from './tuning_choices';

const texts = await addLessonTexts(englishTexts);
/**
 * The multiplier is odd, so the 300 seeds all differ. `>>> 0` turns the signed result of Math.imul
 * into an unsigned 32-bit integer.
 */
const seeds = Array.from({ length: 300 }, (_, index) => Math.imul(index, 0x9e3779b1) >>> 0);

const say = (text: Text) => (typeof text === 'string' ? text : text(texts));
/**
 * An unknown name gives NaN, which makes the comparisons below fail instead of passing by
 * accident.
 */
const semitonesOf = (name: string) =>
  MusicNote.values.find(({ symbol }) => symbol === name)?.realIndex ?? NaN;
const answerOf = ({ choices }: QuizQuestion) => say(choices.find(({ correct }) => correct)?.text ?? '');

test.each([
  ['lessonNoteNamesExampleHalf', 1],
  ['lessonNoteNamesExampleWhole', 2],
] as const)('the diagrams below the subtitle %s show two notes %i fret(s) apart', (subtitle, distance) => {
  const blocks = content.chapters.flatMap(({ blocks }) => blocks);
  const index = blocks.findIndex(block => block.kind === 'subtitle' && say(block.text) === texts[subtitle]);
  const row = blocks[index + 1];
  const frets = row?.kind === 'row' ? row.diagrams.map(diagram => diagram.frets.flatMap(it => it ?? [])) : [];
  expect(frets.map(([low = 0, high = 0]) => high - low)).toEqual(frets.map(() => distance));
  // With no diagrams, the comparison above would pass as [] equals []. This line makes the test
  // fail if the block after the subtitle isn't a row.
  expect(frets).not.toHaveLength(0);
});

test('in questions such as "3 semitones above C", the correct answer is at the right distance from C', () => {
  for (const seed of seeds) {
    const question = noteDistanceChoices(seed, QuizDifficulty.hard);
    const { example, questionText } = question;
    const given = example.kind === 'words' ? say(example.text) : '';
    const asked = say(questionText.subtitle ?? '');
    const [count = '', unit] = asked.split(' ');
    // Signed distance in semitones: "3 semitones above" gives 3 * 1 * 1 = 3. A count of whole
    // steps is doubled, and a text that doesn't end with "above" counts downwards.
    const semitones = +count * (unit === 'whole' ? 2 : 1) * (asked.endsWith('above') ? 1 : -1);
    const distance = semitonesOf(answerOf(question)) - semitonesOf(given) - semitones;
    // Distances may be off by whole octaves: 3 semitones above G (10) is A♯ (1), and 1 - 10 - 3 =
    // -12. The remainder of -12 is -0, which `toBe(0)` rejects, hence Math.abs.
    expect(Math.abs(distance % 12), `${answerOf(question)} is ${asked} ${given}`).toBe(0);
  }
});

test.each<[string, QuestionMaker]>([
  ['one string', stringNoteChoices],
  ['open strings', openStringNoteChoices],
  ['the whole fretboard', fretboardNoteChoices],
])(
  'in questions about notes on %s, the correct answer is the note of the only dot without a name',
  (_, make) => {
    for (const [index, seed] of seeds.entries()) {
      // Cycles through the difficulties at indexes 1, 2 and 3. The one at index 0 is left out.
      const question = make(seed, QuizDifficulty.values[1 + (index % 3)] as QuizDifficulty);
      const { example } = question;
      if (example.kind !== 'diagram') throw new TypeError(example.kind);
      const { frets, intervals, hintCondition, rootKey = MusicNote.a } = example;
      const isNamed = (string: number, fret: number) =>
        hintCondition?.isValid({ rootKey, string, fret, intervals, mainRoot: false });
      const unnamed = frets.flatMap((onString, string) =>
        (onString ?? []).filter(fret => !isNamed(string, fret)).map(fret => noteAt(string, fret)),
      );
      // Comparing whole lists also checks the number of dots: the test fails if no dot or more
      // than one dot lacks a name.
      expect(unnamed.map(note => note.realIndex)).toEqual([semitonesOf(answerOf(question))]);
    }
  },
);

test('the question "Which string is E?" offers five strings, but never both E strings', () => {
  for (const seed of seeds) {
    const { questionText, example, choices } = tuningChoices(seed, QuizDifficulty.hard);
    if (say(questionText.text) !== texts.lessonStandardTuningQuizWhichString) continue;
    expect(choices).toHaveLength(5);
    const strings = choices.map(({ text }) => say(text));
    const areBothThere = strings.includes(texts.ith(1)) && strings.includes(texts.ith(6));
    // Both E strings may be offered together as wrong choices for another note, such as A. They
    // only clash when the question asks for E, because both would be right.
    expect(areBothThere && example.kind === 'words' && example.text === 'E').toBe(false);
  }
});
