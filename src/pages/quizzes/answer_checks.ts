/**
 * Finds wrong answers in quiz questions, for tests. The checks use only what a learner reads, sees and hears, not the
 * code that creates the questions.
 */

import type { NoteBox } from '../../blocks/note_blocks';
import { tonesOf } from '../../blocks/shown_tones';
import type { LessonTexts } from '../../l10n/lesson_texts';
import type { QuizExample, QuizQuestion } from '../../quizzes/question';
import { droppedIntervals } from '../../theory/chords/dropped_intervals';
import { allNotesToMidiBasic, intervalToMidi } from '../../theory/neck/midi_keys';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { tonesAbove } from '../lessons/lesson_checks';
import { chords, inversionOf, meaningOf, noteOf, say, scales, sizeOf, textKeyOf } from './name_checks';

const openStringKeys = [40, 45, 50, 55, 59, 64];

const rootOf = (example: QuizExample): MusicNote =>
  ('rootKey' in example && example.rootKey) ||
  (example.kind === 'sound' && example.drone) ||
  (example.kind === 'melody' && example.key) ||
  MusicNote.a;

/** Returns the MIDI keys of all notes in a picture or sound. */
export function keysOf(example: QuizExample): number[] {
  const keysAbove = (intervals: Iterable<ChordInterval>) =>
    Array.from(intervals, interval => intervalToMidi(interval, rootOf(example)));
  switch (example.kind) {
    case 'diagram':
      return allNotesToMidiBasic(example.frets);
    case 'sound':
      return [...example.midiKeys];
    case 'melody':
      return example.melody.map(
        ({ interval, octave }) => intervalToMidi(interval, example.key) + 12 * octave,
      );
    case 'intervalDrone':
    case 'intervalFormula':
      return keysAbove([example.interval]);
    case 'scaleFormula':
      return keysAbove(tonesOf(example.scale));
    case 'chordFormula': {
      const { type, inversion, decompositionIndex = 0 } = example;
      const keys = keysAbove(tonesOf(type));
      const start = inversion?.index ?? 0;
      return [...keys.slice(start), ...keys.slice(0, start)].slice(decompositionIndex);
    }
    case 'dropFormula':
      return [...droppedIntervals(example.type, example.inversion, example.drop).midiKeys];
    default:
      return [];
  }
}

/** Returns the intervals about which a question asks, in semitones from 0 to 11. */
function intervalsIn(example: QuizExample): number[] {
  if (example.kind === 'melody')
    return [example.melody[example.askedIndex]?.interval.realIndex ?? Number.NaN];
  if (example.kind === 'sound') {
    const [root = 0, note = 0] = example.midiKeys;
    return [modulo(note - root, 12)];
  }
  const marked =
    example.kind === 'scaleFormula'
      ? [...(example.success ?? []), ...(example.error ?? [])]
      : example.kind === 'diagram' && (example.highlightedIntervals ?? example.questionIntervals);
  if (marked) return Array.from(marked, ({ realIndex }) => realIndex);
  const intervals = tonesAbove(rootOf(example), keysOf(example));
  const others = intervals.filter(interval => interval > 0);
  return others.length > 0 ? others : intervals;
}

/**
 * Returns whether an answer fits a picture or sound. Undefined if this can't be checked. `question` is the text of the
 * question in English, with its subtitle.
 */
type AnswerCheck = (answer: string, example: QuizExample, question: string) => boolean | undefined;

const byInterval: AnswerCheck = (answer, example) => {
  const intervals = intervalsIn(example);
  return intervals.length > 0 ? intervals.includes(sizeOf(answer) % 12) : undefined;
};

const byWords =
  (isTrue: (answer: string, shown: string, question: string) => boolean): AnswerCheck =>
  (answer, example, question) => {
    if (example.kind === 'words') return isTrue(answer, say(example.text), question);
    return example.kind === 'questionMark'
      ? isTrue(answer, '', question)
      : byInterval(answer, example, question);
  };

/** Checks an answer that is the name of a chord or scale. The chord or scale must contain all notes of the question. */
const byName =
  (types: typeof chords): AnswerCheck =>
  (answer, example) => {
    const meaning = meaningOf(answer, types);
    const keys = keysOf(example);
    if (!meaning || keys.length === 0) return undefined;
    const key = rootOf(example);
    const { root = key, tones, lowest } = meaning;
    const heard = tonesAbove(root, keys);
    if (heard.some(tone => !tones.includes(tone)) || (lowest !== undefined && heard[0] !== lowest))
      return false;
    // An incomplete chord can have several names. Only a complete chord proves that an answer is right.
    const isWhole = heard[0] === (lowest ?? 0) && tones.every(tone => heard.includes(tone));
    return (root.realIndex === key.realIndex && isWhole) || undefined;
  };

export const notesAbove = (root: MusicNote | undefined, tones: readonly number[]) =>
  tones.map(tone => root && MusicNote.aboveA(root.realIndex + tone));

/** Returns the intervals of the scale in a question: "… part of the minor pentatonic scale?" → R ♭3 4 5 ♭7. */
function symbolsIn(question: string): string[] {
  const [, scale = ''] = /(?:of|in) the (.*) (?:scale|mode)/.exec(question) ?? [];
  return Array.from(scales.get(scale.toLowerCase()) ?? [], ({ symbol }) => symbol);
}

const hasSameSize = byWords((answer, shown) => sizeOf(answer) === sizeOf(shown));

const isInversion = byWords((answer, shown) => sizeOf(answer) + sizeOf(shown) === 12);

const isPartOfScale = byWords(
  (answer, _, question) => symbolsIn(question).includes(answer) !== question.includes('NOT'),
);

const isNextInScale = byWords((answer, shown, question) => {
  const symbols = symbolsIn(question);
  const [lower, upper] = question.includes('next') ? [shown, answer] : [answer, shown];
  return symbols.includes(lower) && symbols[(symbols.indexOf(lower) + 1) % symbols.length] === upper;
});

// The names of strings contain "e" for the high E string.
const isOpenString = byWords((answer, shown) => {
  const [string, note] = /\d/.test(answer) ? [answer, shown] : [shown, answer];
  return 'EBGDAE'[Number.parseInt(string, 10) - 1] === note.toUpperCase();
});

const isModeOfMajorScale = byWords((answer, shown) => {
  const [degree, mode] = /\d/.test(answer) ? [answer, shown] : [shown, answer];
  const major = meaningOf('major', scales)?.tones ?? [];
  const root = major[Number.parseInt(degree, 10) - 1] ?? Number.NaN;
  return meaningOf(mode, scales)?.tones.every(tone => major.includes((root + tone) % 12)) ?? false;
});

const isInversionOfChord: AnswerCheck = (answer, example, question) => {
  const [, type = ''] = /inversion of (?:this|a) (.*) chord/.exec(question) ?? [];
  const [lowest] = tonesAbove(rootOf(example), keysOf(example));
  return meaningOf(type, chords)?.tones[inversionOf(answer)] === lowest;
};

const isShownNote: AnswerCheck = (answer, example) => {
  const notes = notesAbove(MusicNote.a, tonesAbove(MusicNote.a, keysOf(example)));
  return notes.length === 0 || notes.includes(noteOf(answer)) ? undefined : false;
};

/** Checks answers to questions such as "Which of these notes is... 2 whole tones above D?" */
const isNoteAtDistance: AnswerCheck = (answer, example, question) => {
  if (example.kind !== 'words') return isShownNote(answer, example, question);
  const [, count, size, side] = /(\d+) (semitone|whole tone)s? (above|below)/.exec(question) ?? [];
  const semitones = Number(count) * (size === 'semitone' ? 1 : 2) * (side === 'above' ? 1 : -1);
  const [note, given] = [answer, say(example.text)].map(noteOf);
  return given && note === MusicNote.aboveA(given.realIndex + semitones);
};

const isPartOfArpeggio: AnswerCheck = (answer, example) => {
  const part = meaningOf(answer, chords);
  const whole = example.kind === 'words' ? meaningOf(say(example.text), chords) : undefined;
  const notes = whole
    ? notesAbove(whole.root, whole.tones)
    : notesAbove(MusicNote.a, tonesAbove(MusicNote.a, keysOf(example)));
  return part && notesAbove(part.root, part.tones).every(note => notes.includes(note));
};

/** Checks the name of an interval between a root and a higher note or, if `isBelow` is true, a lower note. */
const byIntervalFromRoot =
  ({ isBelow = false } = {}): AnswerCheck =>
  (answer, example, question) => {
    const [root = 0, note = root] = example.kind === 'sound' ? example.midiKeys : [];
    return note === root || note < root === isBelow ? byInterval(answer, example, question) : false;
  };

/** Functions that check the answers to questions, by the translation key of the question's text. */
const answerChecks: Partial<Record<keyof LessonTexts, AnswerCheck>> = {
  pageLessonQuizCompoundInterval: byWords((answer, shown) => Math.abs(sizeOf(answer) - sizeOf(shown)) === 12),
  pageLessonQuizSpelledOtherwise: byWords(
    (answer, shown) => answer !== shown && sizeOf(answer) === sizeOf(shown),
  ),
  pageLessonQuizHowLongIsThisInterval: hasSameSize,
  pageLessonQuizWhichIntervalLong: hasSameSize,
  pageLessonQuizHowLongIsThisIntervalInverted: isInversion,
  pageLessonQuizWhichIntervalLongInverted: isInversion,
  pageLessonQuizWhichIntervalEquivalentInverted: isInversion,

  pageLessonQuizWhichInterval: byIntervalFromRoot(),
  pageLessonQuizWhichIntervalDrone: byIntervalFromRoot(),
  pageLessonQuizWhichIntervalVisual: byIntervalFromRoot(),
  pageLessonQuizWhichInvertedInterval: byIntervalFromRoot({ isBelow: true }),
  pageLessonQuizWhichIntervalMissing: byInterval,
  pageLessonQuizWhichIntervalMissingMode: byInterval,
  pageLessonQuizWhichIntervalIn: isPartOfScale,
  pageLessonQuizWhichIntervalInMode: isPartOfScale,
  pageLessonQuizWhichIntervalNext: isNextInScale,
  pageLessonQuizWhichIntervalNextMode: isNextInScale,

  pageLessonQuizWhichNote: isShownNote,
  lessonNoteNamesQuizWhichNote: isNoteAtDistance,
  lessonNoteNamesQuizCompareNotes: (answer, example) => {
    const [first = 0, second = 0] = keysOf(example);
    return ['Lower', 'Same', 'Higher'][Math.sign(second - first) + 1] === answer;
  },
  lessonNoteNamesQuizCompareDistance: (answer, example) => {
    const [first = 0, second = 0] = keysOf(example);
    return sizeOf(answer) === Math.abs(second - first);
  },
  lessonStandardTuningAudioQuiz: (answer, example) =>
    keysOf(example)[0] === openStringKeys['EADGBe'.indexOf(answer)],
  lessonStandardTuningQuizWhichString: isOpenString,
  lessonStandardTuningQuizWhichNote: isOpenString,
  lessonStandardTuningQuizWhichMissing: byWords(
    (answer, shown) => 'EADGBE'[shown.split(/\s+/).indexOf('_')] === answer.toUpperCase(),
  ),

  pageLessonQuizWhichScale: byName(scales),
  pageLessonQuizWhichMode: byName(scales),
  pageLessonQuizWhichDegreeMode: isModeOfMajorScale,
  pageLessonQuizWhichModeDegree: isModeOfMajorScale,

  pageLessonQuizWhichChord: byName(chords),
  pageLessonQuizWhichChordType: byName(chords),
  pageLessonQuizWhichChordAndInv: byName(chords),
  pageLessonQuizWhichInversionOf: isInversionOfChord,
  pageLessonQuizWhichDropInversionOf: isInversionOfChord,
  pageLessonQuizWhichArpeggio: byName(chords),
  pageLessonQuizWhichArpeggioType: byName(chords),
  lessonArpeggioDecompositionQuiz: isPartOfArpeggio,
};

/** Returns the boxes that are marked as a right or wrong answer. Screen readers read these marks. */
const markedBoxes = (example: QuizExample): NoteBox[] =>
  ('blocks' in example ? example.blocks : [example])
    .flatMap(block => (block.kind === 'notes' ? block.boxes : []))
    .filter(({ look }) => look === 'right' || look === 'wrong');

/** Returns the mistakes in a quiz question, such as a wrong answer that counts as right. */
export function answerFaults({ questionText, example, choices }: QuizQuestion): string[] {
  const key = textKeyOf(questionText.text);
  if (!key) return ['a question text that is not translated'];
  const isCorrect = answerChecks[key];
  if (!isCorrect)
    return [`no check of the answers to ${key}. Add one to answerChecks in ${import.meta.filename}`];
  const question = `${say(questionText.text)} ${say(questionText.subtitle ?? '')}`.replace(/<.*?>/g, '');

  const right = choices.find(({ correct }) => correct)?.example;
  const explained = right && !example.kind.endsWith('Formula') ? new Set(keysOf(right)) : undefined;
  const isExplained = !explained || keysOf(example).every(key => explained.has(key));
  // If a sound doesn't specify its root, uses the root of the right answer.
  const asked = example.kind === 'sound' && right ? { drone: rootOf(right), ...example } : example;
  const isMarkedWrongly = ({ text = '', label = '', look }: NoteBox) =>
    [text, label].some(name => isCorrect(say(name), asked, question)) !== (look === 'right');
  return [
    ...(isExplained ? [] : ['an explanation that lacks notes of the question']),
    ...choices.flatMap(({ text, correct, example }) => {
      const answer = say(text);
      const isMarked = isCorrect(answer, asked, question) !== !correct;
      const isShown = !example || isCorrect(answer, example, question) !== false;
      return [
        ...(isMarked ? [] : [`"${answer}" wrongly marked as ${correct}`]),
        ...(isShown ? [] : [`an explanation that doesn't fit "${answer}"`]),
        ...(example ? markedBoxes(example) : [])
          .filter(isMarkedWrongly)
          .map(({ text = '', look }) => `an explanation with "${say(text)}" as a ${look} answer`),
      ];
    }),
  ];
}
