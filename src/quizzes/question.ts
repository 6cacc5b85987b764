/** Quiz questions as plain data. The components in pages/quizzes draw them. */

import { type Box, box } from '../blocks/block';
import type { DiagramBlock } from '../blocks/diagram_blocks';
import type { Formula } from '../blocks/formula_blocks';
import type { NoteBoxes } from '../blocks/note_blocks';
import type { IntervalDrone } from '../blocks/sound_blocks';
import type { Text } from '../blocks/text_blocks';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { QuizDifficulty } from './quiz_difficulty';

/** Generates a question. The same 32-bit seed and difficulty always give the same question. */
export type QuestionMaker = (seed: number, difficulty: QuizDifficulty) => QuizQuestion;

export interface QuizQuestion {
  questionText: QuizQuestionText;
  /** Diagram, formula or sound to which the question refers. */
  example: QuizExample;
  /** Answers in display order. */
  choices: readonly QuizQuestionChoice[];
  /** Equal for equal questions, so that a quiz can avoid the same question twice in a row. */
  randomHash: string | number;
}

export interface QuizQuestionText {
  text: Text;
  /** Symbol that replaces `<question/>` in the text: a dot as in the diagram, or a box as in the formula. */
  mark?: 'dot' | 'openDot' | 'box';
  subtitle?: Text;
}

/** Possible answer to a question. */
export interface QuizQuestionChoice {
  text: Text;
  correct: boolean;
  /**
   * Explanation of this answer. Its highlighted notes are green for a right answer and red for a wrong one. Without it, the
   * right answer is explained by the question's own example, and a wrong answer has no explanation.
   */
  example?: QuizExample;
}

/** Subject of a question: sounds for audio quizzes, diagrams for visual quizzes, and all others for theory quizzes. */
export type QuizExample =
  | DiagramBlock
  | Formula
  | NoteBoxes
  | QuizRows
  | QuizWords
  | QuestionMark
  | QuizSound
  | QuizMelody
  | IntervalDrone;

/** Formulas below each other, for comparison. */
export interface QuizRows extends Box {
  blocks: readonly (Formula | NoteBoxes)[];
}

/** Short text or symbol, drawn as large as possible. */
export interface QuizWords {
  kind: 'words';
  text: Text;
}

/** Large question mark, for questions without an example. */
export interface QuestionMark {
  kind: 'questionMark';
}

/** Play button with a sequence of notes. */
export interface QuizSound {
  kind: 'sound';
  midiKeys: readonly number[];
  /** True: notes keep ringing, as in a chord. False: each note ends when the next one starts. */
  chord: boolean;
  /** Time between the starts of two notes. */
  milliseconds: number;
  /** Long bass note below the others. */
  drone?: MusicNote;
}

/**
 * Melody over a drone, drawn as boxes whose height shows the pitch. The question asks for the interval of one note, whose
 * label is hidden.
 */
export interface QuizMelody {
  kind: 'melody';
  key: MusicNote;
  melody: readonly QuizChordInterval[];
  askedIndex: number;
  /** Time between the starts of two notes. */
  milliseconds: number;
}

export interface QuizChordInterval {
  interval: ChordInterval;
  /** Number of octaves added to the interval. */
  octave: number;
}

export const rows = (...blocks: QuizRows['blocks']): QuizRows => ({ ...box({ gap: 4 }), blocks });

export const words = (text: Text): QuizWords => ({ kind: 'words', text });

/** Makes a play button for a sequence of notes, or for a strummed chord. */
export const sound = (
  midiKeys: readonly number[],
  {
    chord = false,
    milliseconds = chord ? 50 : 200,
    drone,
  }: Partial<Omit<QuizSound, 'kind' | 'midiKeys'>> = {},
): QuizSound => ({ kind: 'sound', midiKeys, chord, milliseconds, ...(drone && { drone }) });
