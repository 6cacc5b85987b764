import type { Text } from './text_blocks';

/** A note or a sign in a rounded box. */
export interface NoteBox {
  text?: Text;
  /** What a tap sounds. */
  midiKey?: number;
  /**
   * `tone` is the usual one, `faint` a tone that recedes, `other` one that isn't meant. `marked` and `asked` stand out,
   * and so does `root` unless the learner wants none to; `octave` is the root again, paler. `wrong` is a wrong answer.
   * `sign` is an arrow or an equals sign between boxes.
   */
  look?: 'tone' | 'faint' | 'root' | 'octave' | 'other' | 'marked' | 'asked' | 'wrong' | 'sign';
  /** Under the box. */
  label?: Text;
}

/** Boxes in a row. A swipe plays them in its direction. */
export interface NoteBoxes {
  kind: 'notes';
  boxes: readonly NoteBox[];
  big?: boolean;
  spacing?: number;
  /** Whether a line holds an octave without its closing one. Rows of more than an octave do so anyway. */
  compound?: boolean;
  /** Above and below. */
  padding?: number;
  /** Keeps the order from left to right in every language. */
  forceLTR?: boolean;
}

export const notes = (
  boxes: readonly NoteBox[],
  options: Omit<NoteBoxes, 'kind' | 'boxes'> = {},
): NoteBoxes => ({
  kind: 'notes',
  boxes,
  ...options,
});

/** A note among others that lie as far from it as they sound. */
export interface StepNote {
  text: string;
  midiKey: number;
  /** Whether it only hints at how the notes go on. */
  faint?: boolean;
}

/** Notes in a row, each as far from the next as it sounds, with the distance between them in whole tones. */
export interface NoteSteps {
  kind: 'steps';
  notes: readonly StepNote[];
  /** Whether taps and swipes play the notes. */
  playable: boolean;
  /** Keeps the order from left to right in every language. */
  forceLTR: boolean;
}

export const steps = (
  notes: readonly StepNote[],
  { playable = false, forceLTR = false } = {},
): NoteSteps => ({ kind: 'steps', notes, playable, forceLTR });
