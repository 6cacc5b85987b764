import type { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';
import type { Text } from './text_blocks';

/** Options that all formulas share. Missing values come from the learner's settings or from the defaults. */
export interface FormulaOptions {
  /** Key of the note names. Defaults to the lesson's shared key. */
  rootKey?: MusicNote;
  hint?: DiagramHint;
  rootHighlight?: DiagramRootHighlight;
  /** Space above and below the formula, in pixels. */
  padding?: number;
  /** Replaces the default caption, and may contain inline tags. An empty text removes the caption. */
  label?: Text;
}

/** Scale as a row of boxes, one for each semitone. */
export interface ScaleFormula extends FormulaOptions {
  kind: 'scaleFormula';
  scale: SubScaleType | ReadonlySet<ChordInterval>;
  /** Scale degree of the first box. Defaults to the root. */
  startInterval?: ChordInterval;
  /** Correct tones of the learner's answer. */
  success?: ReadonlySet<ChordInterval>;
  /** Wrong tones of the learner's answer. */
  error?: ReadonlySet<ChordInterval>;
}

/** Interval as a row of boxes, one for each semitone. For the interval "root" the row shows a whole octave. */
export interface IntervalFormula extends FormulaOptions {
  kind: 'intervalFormula';
  interval: ChordInterval;
  /** Number of semitones from the root to the last box. Defaults to 12. */
  semitoneRange?: number;
  /** Measures the interval downwards from the octave, so that the last box is the root. */
  inverted?: boolean;
  /** Orders the boxes from the highest note to the lowest. */
  reversed?: boolean;
  /** Shows only the seven major scale degrees. */
  basicView?: boolean;
  /** Spelling of note names. True: flats (B♭). False: sharps (A♯). Undefined: the spelling that fits the root. */
  useFlats?: boolean;
  /** In a quiz, true if this interval is the right answer. Undefined outside quizzes. */
  correct?: boolean;
}

interface ChordFormulaOptions extends FormulaOptions {
  useRootInLabel?: boolean;
  /** True: a swipe plays the notes one after another. False: it plays them together. */
  isArpeggio?: boolean;
}

/** Chord as a row of boxes, one for each semitone. */
export interface ChordFormula extends ChordFormulaOptions {
  kind: 'chordFormula';
  /** Chord type, or the intervals of a chord without a type. Such a chord needs a `label`. */
  type: SubChordType | ReadonlySet<ChordInterval>;
  inversion?: ChordInversion;
  /** Label style for the roots. Defaults to `hint`, like the other tones. */
  rootHint?: DiagramHint;
  /** Uses the chord's symbol ("maj7") instead of its name ("major 7"). */
  shortName?: boolean;
  /** Number of semitones that the row spans. Defaults to the chord's own range. */
  length?: number;
  /** Index of the tone on which a smaller chord within this chord starts: 1 shows the Emin within Cmaj7. */
  decompositionIndex?: number;
  /** With `decompositionIndex`: also shows the tones below the smaller chord, and names the whole chord. */
  isQuizExplanation?: boolean;
}

/** Several chords, each as a row of boxes. All boxes have the same size. */
export interface ChordFormulas extends ChordFormulaOptions {
  kind: 'chordFormulas';
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[];
}

/** Order in which a drop voicing stacks the tones of its chord. */
export interface DropFormula {
  kind: 'dropFormula';
  type: SubChordType;
  inversion: ChordInversion;
  drop: 2 | 3;
  /** Shows the close voicing, before a tone is dropped by an octave. */
  undropped?: boolean;
  /** Intervals whose boxes have a label. Defaults to all intervals. */
  shownIntervals?: ReadonlySet<ChordInterval>;
  rootHighlight?: DiagramRootHighlight;
  label?: Text;
}

export type Formula = ScaleFormula | IntervalFormula | ChordFormula | ChordFormulas | DropFormula;

/** Several formulas with little space between them. */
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
