import type { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';
import type { Text } from './text_blocks';

/** Options for all kinds of formulas. Missing values come from the learner's settings or from defaults. */
export interface FormulaOptions {
  /** Key of the note names in the formula. Default: the key that the learner has selected. */
  rootKey?: MusicNote;
  hint?: DiagramHint;
  rootHighlight?: DiagramRootHighlight;
  /** Space above and below the formula, in pixels. */
  padding?: number;
  /** Caption of the formula, instead of the default caption. An empty text removes the caption. */
  label?: Text;
}

/** Formula of a scale: a row with a box for each semitone. */
export interface ScaleFormula extends FormulaOptions {
  kind: 'scaleFormula';
  scale: SubScaleType | ReadonlySet<ChordInterval>;
  /** Interval in the first box of the formula. Default: the root. */
  startInterval?: ChordInterval;
  /** Notes in the learner's answer that are correct. */
  success?: ReadonlySet<ChordInterval>;
  /** Notes in the learner's answer that are wrong. */
  error?: ReadonlySet<ChordInterval>;
  /** Interval that the question names. It has the same colour as a correct answer. */
  given?: ChordInterval;
}

/** Formula of an interval: a row with a box for each semitone. */
export interface IntervalFormula extends FormulaOptions {
  kind: 'intervalFormula';
  /** Interval to highlight. The value `root` has a special meaning: all intervals are highlighted. */
  interval: ChordInterval;
  /** Distance between the first and the last note of the formula, in semitones. Default: 12 (an octave). */
  semitoneRange?: number;
  /** True to invert the interval: the major third of C is then the E below C, not the E above C. */
  inverted?: boolean;
  /** True to order the boxes of the formula from the highest to the lowest note. */
  reversed?: boolean;
  /** True to show only the notes of the major scale, without the semitones between them. */
  basicView?: boolean;
  /** True to write flats (B♭), false to write sharps (A♯). Default: depends on the key. */
  useFlats?: boolean;
  /** True to mark the interval as a correct answer, false to mark it as a wrong answer. */
  correct?: boolean;
}

interface ChordFormulaOptions extends FormulaOptions {
  useRootInLabel?: boolean;
  /** True if a swipe plays the notes one after another. Otherwise, it plays them together as a chord. */
  isArpeggio?: boolean;
}

/** Formula of a chord: a row with a box for each semitone. */
export interface ChordFormula extends ChordFormulaOptions {
  kind: 'chordFormula';
  /** Type of the chord, or the intervals of a chord that has no name. */
  type: SubChordType | ReadonlySet<ChordInterval>;
  inversion?: ChordInversion;
  /** How the formula labels the root: with its note name, its interval or nothing. Default: like the other notes. */
  rootHint?: DiagramHint;
  /** True to use the short name of the chord in the caption: "maj7" instead of "Major 7". */
  shortName?: boolean;
  /**
   * Length of the formula in semitones. The formula is a row with a box for each semitone. By default, the length
   * depends on the chord.
   */
  length?: number;
  /** Number of notes to leave out at the start of the chord. With 1, Cmaj7 (C E G B) becomes E minor (E G B). */
  decompositionIndex?: number;
  /** True to show also the notes that `decompositionIndex` leaves out, but paler. Used to explain quiz answers. */
  isQuizExplanation?: boolean;
}

/** Formulas of several chords, one below the other. All boxes have the same size. */
export interface ChordFormulas extends ChordFormulaOptions {
  kind: 'chordFormulas';
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[];
}

/** Formula of a drop voicing: its notes in order, from the lowest to the highest. */
export interface DropFormula {
  kind: 'dropFormula';
  type: SubChordType;
  inversion: ChordInversion;
  drop: 2 | 3;
  /** True to show the close voicing from which the drop voicing is made, instead of the drop voicing. */
  undropped?: boolean;
  /** Intervals to show as text in their boxes. Other boxes stay empty. Default: all intervals. */
  shownIntervals?: ReadonlySet<ChordInterval>;
  rootHighlight?: DiagramRootHighlight;
  label?: Text;
}

export type Formula = ScaleFormula | IntervalFormula | ChordFormula | ChordFormulas | DropFormula;

/** Formulas one below the other, with little space between them. */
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
