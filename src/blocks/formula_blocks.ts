import type { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';
import type { Text } from './text_blocks';

/** What every formula may say about itself. What is absent is as the learner likes it, or as usual. */
export interface FormulaOptions {
  /** Absent: the key that the lesson shares. */
  rootKey?: MusicNote;
  hint?: DiagramHint;
  rootHighlight?: DiagramRootHighlight;
  /** Above and below. */
  padding?: number;
  /** In place of the usual caption, inline tags allowed; an empty one leaves it away. */
  label?: Text;
}

/** A scale as a row of boxes, one for each semitone. */
export interface ScaleFormula extends FormulaOptions {
  kind: 'scaleFormula';
  /** A scale, or bare intervals. */
  scale: SubScaleType | ReadonlySet<ChordInterval>;
  /** The degree that the row starts on. */
  startInterval?: ChordInterval;
  /** Tones of an answer that are right. */
  success?: ReadonlySet<ChordInterval>;
  /** Tones of an answer that are wrong. */
  error?: ReadonlySet<ChordInterval>;
}

/** An interval as a row of boxes. That of the root shows all semitones of an octave. */
export interface IntervalFormula extends FormulaOptions {
  kind: 'intervalFormula';
  interval: ChordInterval;
  /** The last box lies so many semitones above the root: 12 unless said otherwise. */
  semitoneRange?: number;
  /** Reads the interval downwards from the octave: the top box is the root. */
  inverted?: boolean;
  /** Runs from the top down. */
  reversed?: boolean;
  /** Shows the numbered degrees alone. */
  basicView?: boolean;
  /** Absent: notes are spelled from the root. False and true: black keys as sharps and as flats. */
  useFlats?: boolean;
  /** Whether the interval was the right answer. Absent: it wasn't asked for. */
  correct?: boolean;
}

interface ChordFormulaOptions extends FormulaOptions {
  useRootInLabel?: boolean;
  /** Whether a swipe plays the notes one after another. */
  isArpeggio?: boolean;
}

/** A chord as a row of boxes. */
export interface ChordFormula extends ChordFormulaOptions {
  kind: 'chordFormula';
  /** A chord, or the intervals of one that has no type and is named by the label. */
  type: SubChordType | ReadonlySet<ChordInterval>;
  inversion?: ChordInversion;
  /** What the roots say. Absent: as all others. */
  rootHint?: DiagramHint;
  /** Names the chord by its symbol, such as "maj7". */
  shortName?: boolean;
  /** How many semitones the row spans. Absent: as many as the chord needs. */
  length?: number;
  /** The tone from which the smaller chord within the chord is shown. */
  decompositionIndex?: number;
  /** Shows the tones below that smaller chord too, and says what it is a part of. */
  isQuizExplanation?: boolean;
}

/** Chords as rows of boxes of one size. */
export interface ChordFormulas extends ChordFormulaOptions {
  kind: 'chordFormulas';
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[];
}

/** In which order a drop voicing stacks the tones of its chord. */
export interface DropFormula {
  kind: 'dropFormula';
  type: SubChordType;
  inversion: ChordInversion;
  drop: 2 | 3;
  /** Shows the close voicing that the drop voicing is made from. */
  undropped?: boolean;
  /** The intervals that are written in their boxes. Absent: all. */
  shownIntervals?: ReadonlySet<ChordInterval>;
  rootHighlight?: DiagramRootHighlight;
  label?: Text;
}

export type Formula = ScaleFormula | IntervalFormula | ChordFormula | ChordFormulas | DropFormula;

/** Formulas close under one another. */
export interface Formulas {
  kind: 'formulas';
  formulas: readonly Formula[];
}

export const scaleFormula = (
  scale: SubScaleType | ReadonlySet<ChordInterval>,
  options: Omit<ScaleFormula, 'kind' | 'scale'> = {},
): ScaleFormula => ({ kind: 'scaleFormula', scale, ...options });

export const intervalFormula = (
  interval: ChordInterval,
  options: Omit<IntervalFormula, 'kind' | 'interval'> = {},
): IntervalFormula => ({ kind: 'intervalFormula', interval, ...options });

export const chordFormula = (
  type: ChordFormula['type'],
  options: Omit<ChordFormula, 'kind' | 'type'> = {},
): ChordFormula => ({ kind: 'chordFormula', type, ...options });

export const chordFormulas = (
  types: readonly SubChordType[],
  options: Omit<ChordFormulas, 'kind' | 'types'> = {},
): ChordFormulas => ({ kind: 'chordFormulas', types, ...options });

export const dropFormula = (
  type: SubChordType,
  inversion: ChordInversion,
  drop: 2 | 3,
  options: Omit<DropFormula, 'kind' | 'type' | 'inversion' | 'drop'> = {},
): DropFormula => ({ kind: 'dropFormula', type, inversion, drop, ...options });

export const formulas = (...formulas: Formula[]): Formulas => ({ kind: 'formulas', formulas });
