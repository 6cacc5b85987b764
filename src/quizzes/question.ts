/** A question is a value made from a seed and a difficulty. The page draws it: pages/quizzes. */

import type { DiagramOptions } from '../lessons/blocks/diagram_blocks';
import type { Formula } from '../lessons/blocks/formula_blocks';
import type { Text } from '../lessons/blocks/text_blocks';
import type { FretLists } from '../theory/neck/frets';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { QuizDifficulty } from './quiz_difficulty';

/** The same seed of 32 bits and difficulty give the same question. */
export type QuestionMaker = (seed: number, difficulty: QuizDifficulty) => QuizQuestion;

/** Whether a button that changes diagrams is there: while the question is asked, and while it is explained. */
export type ToggleTimes = readonly [asked: boolean, explained: boolean];

export interface QuizQuestion {
  prompt: QuizQuestionText;
  /** What the question is about. */
  example: QuizExample;
  choices: readonly QuizQuestionChoice[];
  /** Tells a question apart from the one before it. */
  randomHash: number;
  showDiagramRootHighlight?: ToggleTimes;
  showDiagramHints?: ToggleTimes;
  showDiagramOrientation?: ToggleTimes;
  /** Whether right and wrong answer are explained one under the other. */
  verticalExplanation?: boolean;
}

export interface QuizQuestionText {
  text: Text;
  /** What stands for `<question/>` in the text: a dot of the diagram or a box of a formula. */
  mark?: 'dot' | 'openDot' | 'box';
  subtitle?: Text;
}

export interface QuizQuestionChoice {
  text: Text;
  correct: boolean;
  /** Keeps the label from left to right in every language. */
  forceLTR?: boolean;
  /** What the explanation shows for this answer. Absent: the question's example. */
  example?: QuizExample;
}

export type QuizExample =
  QuizDiagramData | QuizSound | QuizIntervalSound | QuizMelody | QuizWords | QuizFormula;

/** A neck with notes on it that can be played. */
export interface QuizDiagramData extends DiagramOptions {
  kind: 'diagram';
  frets: FretLists;
  intervals: ReadonlySet<ChordInterval>;
  /** Further intervals that name dots. */
  extraIntervals?: ReadonlySet<ChordInterval>;
  /** Dots of these intervals show a question mark. */
  questionIntervals?: ReadonlySet<ChordInterval>;
  /** The colour of highlighted dots. */
  highlight?: 'right' | 'wrong';
}

/** Notes behind a button. */
export interface QuizSound {
  kind: 'sound';
  midiKeys: readonly number[];
  /** Strummed as a chord, or one after another. */
  chord: boolean;
  /** Between the notes. Absent: as fast as a strum, or as a melody. */
  milliseconds?: number;
  drone?: MusicNote;
}

export interface QuizIntervalSound {
  kind: 'interval';
  key: MusicNote;
  interval: ChordInterval;
  octave: number;
  inverted: boolean;
}

/** Notes of a scale over a drone, one of which is asked for. */
export interface QuizMelody {
  kind: 'melody';
  key: MusicNote;
  melody: readonly QuizChordInterval[];
  askedIndex: number;
  milliseconds: number;
}

export interface QuizChordInterval {
  interval: ChordInterval;
  octave: number;
}

export interface QuizWords {
  kind: 'words';
  text: Text;
  forceLTR?: boolean;
}

export interface QuizFormula {
  kind: 'formula';
  formula: Formula;
}
