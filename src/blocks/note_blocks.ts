import type { Text } from './text_blocks';

type BoxLook =
  | 'tone' // ordinary note
  | 'faint' // ordinary note in a paler colour
  | 'root' // highlighted if the learner has turned this on
  | 'octave' // like 'root', but paler
  | 'marked' // note that a text explains
  | 'asked' // note that the learner has to name
  | 'right' // correct answer
  | 'wrong' // wrong answer
  | 'other' // note that isn't part of the answer
  | 'sign'; // arrow or equals sign between notes, without a background

/** Rounded box with the name of a note or an interval, or with a sign such as "=". */
export interface NoteBox {
  text?: Text;
  /** MIDI key of the note that a tap on the box plays. */
  midiKey?: number;
  /** Determines the colour of the note box. Default: "tone". */
  look?: BoxLook;
  /** Text below the note's box. */
  label?: Text;
}

/** Row of boxes with notes. A swipe plays the notes in the direction of the swipe. */
export interface NoteBoxes {
  kind: 'notes';
  boxes: readonly NoteBox[];
  big?: boolean;
  spacing?: number;
  /** True to start a new line after 12 notes (one octave). By default, only rows with more than 13 notes do this. */
  compound?: boolean;
  /** Space above and below the row of notes, in pixels. */
  padding?: number;
  /** True to order the notes from left to right, even in right-to-left languages. */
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

/** Note in a row that shows the distances between notes. */
export interface StepNote {
  text: string;
  midiKey: number;
  /** True to draw the note in a paler colour, for example at the ends of a row to show that the notes continue. */
  faint?: boolean;
}

/** Row of notes with the distance between neighbouring notes, such as "1" for a whole step and "½" for a half step. */
export interface NoteSteps {
  kind: 'steps';
  notes: readonly StepNote[];
  /** True if taps and swipes play the notes. */
  playable: boolean;
  /** True to order the notes from left to right, even in right-to-left languages. */
  forceLTR: boolean;
}

export const steps = (
  notes: readonly StepNote[],
  { playable = false, forceLTR = false } = {},
): NoteSteps => ({ kind: 'steps', notes, playable, forceLTR });
