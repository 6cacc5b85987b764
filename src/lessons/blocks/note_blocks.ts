import type { Text } from './text_blocks';

/** A note or a sign in a rounded box. */
export interface NoteBox {
  text?: Text;
  /** What a tap sounds. */
  midiKey?: number;
  /**
   * `tone` is the usual one, `faint` a tone that recedes, `root`, `marked` and `asked` stand out,
   * `sign` is an arrow or an equals sign between boxes.
   */
  look?: 'tone' | 'faint' | 'root' | 'marked' | 'asked' | 'sign';
  /** Under the box. */
  label?: Text;
}

/** Boxes in a row. A swipe plays them in its direction. */
export interface NoteBoxes {
  kind: 'notes';
  boxes: readonly NoteBox[];
  big?: boolean;
  spacing?: number;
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
