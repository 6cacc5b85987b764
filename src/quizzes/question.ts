/** A question is a value made from a seed and a difficulty. The page draws it: pages/quizzes. */

import { type Box, box } from '../blocks/block';
import type { DiagramBlock } from '../blocks/diagram_blocks';
import type { Formula } from '../blocks/formula_blocks';
import type { NoteBoxes } from '../blocks/note_blocks';
import type { IntervalDrone } from '../blocks/sound_blocks';
import type { Text } from '../blocks/text_blocks';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { QuizDifficulty } from './quiz_difficulty';

/** The same seed of 32 bits and difficulty give the same question. */
export type QuestionMaker = (seed: number, difficulty: QuizDifficulty) => QuizQuestion;

export interface QuizQuestion {
  questionText: QuizQuestionText;
  /** What the question is about. */
  example: QuizExample;
  /** In the order in which they are offered. */
  choices: readonly QuizQuestionChoice[];
  /** Tells a question apart from the one before it. */
  randomHash: string | number;
}

export interface QuizQuestionText {
  text: Text;
  /** What stands for `<question/>` in the text: a dot of the diagram or a box of a formula. */
  mark?: 'dot' | 'openDot' | 'box';
  subtitle?: Text;
}

/** An answer. Its text runs in the direction of its first letter, so signs such as "♭3" run from left to right. */
export interface QuizQuestionChoice {
  text: Text;
  correct: boolean;
  /**
   * What the explanation shows for this answer. What is highlighted in it has the colour of right or wrong answers.
   * Absent: the question's own example explains the right answer, and nothing a wrong one.
   */
  example?: QuizExample;
}

/** A question about a sound is one by ear, one about a diagram is visual, all others ask for theory. */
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

/** Formulas right under each other, to compare them. */
export interface QuizRows extends Box {
  blocks: readonly (Formula | NoteBoxes)[];
}

/** A few words or signs, as large as there is room for. */
export interface QuizWords {
  kind: 'words';
  text: Text;
}

/** A large question mark, where there is nothing to show before the answer. */
export interface QuestionMark {
  kind: 'questionMark';
}

/** Notes behind a button. */
export interface QuizSound {
  kind: 'sound';
  midiKeys: readonly number[];
  /** Whether each note rings on when the next one sounds. */
  chord: boolean;
  /** From one note to the next. */
  milliseconds: number;
  /** Sounds below the notes. */
  drone?: MusicNote;
}

/** Notes of a scale over a drone, as boxes that lie as high as the notes. The one that is asked for is hidden. */
export interface QuizMelody {
  kind: 'melody';
  key: MusicNote;
  melody: readonly QuizChordInterval[];
  askedIndex: number;
  /** From one note to the next. */
  milliseconds: number;
}

export interface QuizChordInterval {
  interval: ChordInterval;
  /** How many octaves higher it lies. */
  octave: number;
}

export const rows = (...blocks: QuizRows['blocks']): QuizRows => ({ ...box({ gap: 4 }), blocks });

export const words = (text: Text): QuizWords => ({ kind: 'words', text });

/** Notes one after another; as a chord, they are strummed. */
export const sound = (
  midiKeys: readonly number[],
  {
    chord = false,
    milliseconds = chord ? 50 : 200,
    drone,
  }: Partial<Omit<QuizSound, 'kind' | 'midiKeys'>> = {},
): QuizSound => ({ kind: 'sound', midiKeys, chord, milliseconds, ...(drone && { drone }) });
