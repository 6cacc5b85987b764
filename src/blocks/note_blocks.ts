import type { Text } from './text_blocks';

/** Rounded box that shows a note, an interval or a sign. */
export interface NoteBox {
  text?: Text;
  /** MIDI key that a tap plays. */
  midiKey?: number;
  /**
   * Colour of the box, `tone` by default. `marked` and `asked` are highlighted. `root` is highlighted if the learner's
   * settings highlight roots, and `octave` is a paler `root`. `faint` is a paler `tone`. In an explained answer, `wrong`
   * is the learner's mistake and `other` a note that isn't part of the answer. `sign` has no colour, for an arrow or an
   * equals sign between boxes.
   */
  look?: 'tone' | 'faint' | 'root' | 'octave' | 'other' | 'marked' | 'asked' | 'wrong' | 'sign';
  /** Text below the box. */
  label?: Text;
}

/** Row of note boxes. A swipe plays the notes in the direction of the swipe. */
export interface NoteBoxes {
  kind: 'notes';
  boxes: readonly NoteBox[];
  big?: boolean;
  spacing?: number;
  /** Breaks the row after 12 boxes, one octave. Rows of more than 13 boxes always do. */
  compound?: boolean;
  /** Space above and below the row, in pixels. */
  padding?: number;
  /** Keeps the order from left to right, also in Arabic. */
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

/** Note in a `NoteSteps` row. */
export interface StepNote {
  text: string;
  midiKey: number;
  /** Draws the note paler. Used at both ends of a row, to show that the notes continue there. */
  faint?: boolean;
}

/** Row of notes whose spacing shows their distance in pitch, with the number of whole tones between neighbours. */
export interface NoteSteps {
  kind: 'steps';
  notes: readonly StepNote[];
  /** Whether taps and swipes play the notes. */
  playable: boolean;
  /** Keeps the order from left to right, also in Arabic. */
  forceLTR: boolean;
}

export const steps = (
  notes: readonly StepNote[],
  { playable = false, forceLTR = false } = {},
): NoteSteps => ({ kind: 'steps', notes, playable, forceLTR });
