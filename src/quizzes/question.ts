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

/** Function that generates a question. The same 32-bit seed and difficulty always give the same question. */
export type QuestionMaker = (seed: number, difficulty: QuizDifficulty) => QuizQuestion;

export interface QuizQuestion {
  questionText: QuizQuestionText;
  /** Diagram, formula or sound that the question is about. */
  example: QuizExample;
  /** Answers in display order. */
  choices: readonly QuizQuestionChoice[];
  /** Value that identifies the question. A quiz avoids two questions in a row with the same value. */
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
   * Diagram, formula or sound that explains this answer. Highlighted notes are green in a right answer and red in a
   * wrong one. If undefined, the right answer is explained by the example of the question, and a wrong answer isn't
   * explained.
   */
  example?: QuizExample;
}

/**
 * Example that a question is about. Audio quizzes use sounds, visual quizzes diagrams, and theory quizzes all other
 * kinds of examples.
 */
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

/** Several formulas below each other, so that learners can compare them. */
export interface QuizRows extends Box {
  blocks: readonly (Formula | NoteBoxes)[];
}

/** Short text or symbol that a question is about, such as "♯". The text is drawn as large as possible. */
export interface QuizWords {
  kind: 'words';
  text: Text;
}

/** Large question mark, shown if the question has no diagram, formula or sound. */
export interface QuestionMark {
  kind: 'questionMark';
}

/** Button that plays notes. */
export interface QuizSound {
  kind: 'sound';
  midiKeys: readonly number[];
  /** True if all notes keep ringing, as in a chord. False if each note ends when the next one starts. */
  chord: boolean;
  /** Time from the start of a note to the start of the next note. */
  milliseconds: number;
  /** Long bass note that is played below the other notes. */
  drone?: MusicNote;
}

/**
 * Melody that is played over a long, low root note (drone). Each note of the melody is drawn as a box with the name of
 * its interval. One box contains "?" instead, and the learner must find the interval of this note.
 */
export interface QuizMelody {
  kind: 'melody';
  key: MusicNote;
  melody: readonly QuizChordInterval[];
  askedIndex: number;
  /** Time from the start of a note to the start of the next note. */
  milliseconds: number;
}

export interface QuizChordInterval {
  interval: ChordInterval;
  /** Number of octaves added to the interval: with 1, a third becomes a tenth. */
  octave: number;
}

export const rows = (...blocks: QuizRows['blocks']): QuizRows => ({ ...box({ gap: 4 }), blocks });

export const words = (text: Text): QuizWords => ({ kind: 'words', text });

/** Creates a play button for a sequence of notes or a strummed chord. */
export const sound = (
  midiKeys: readonly number[],
  {
    chord = false,
    milliseconds = chord ? 50 : 200,
    drone,
  }: Partial<Omit<QuizSound, 'kind' | 'midiKeys'>> = {},
): QuizSound => ({ kind: 'sound', midiKeys, chord, milliseconds, ...(drone && { drone }) });
