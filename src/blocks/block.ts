/** Data types of the blocks in lessons and questions. The components in pages/lessons/blocks draw the blocks. */

import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import { MusicNote } from '../theory/notes/music_note';
import type { IconToggle, KeySlider, Segments, StringSlider, Switch } from './control_blocks';
import type { DiagramAndHand, DiagramBlock, DiagramLegend, DiagramRow } from './diagram_blocks';
import type { Formula, Formulas } from './formula_blocks';
import type { NoteBoxes, NoteSteps } from './note_blocks';
import type { ArpeggioDrones, IntervalDrone, ScaleDrone } from './sound_blocks';
import type { Break, BulletList, Paragraph, Subtitle, Sums, Table } from './text_blocks';

export type Block =
  | Paragraph
  | BulletList
  | Table
  | Sums
  | Subtitle
  | Break
  | DiagramBlock
  | DiagramRow
  | DiagramAndHand
  | DiagramLegend
  | Formula
  | Formulas
  | NoteBoxes
  | NoteSteps
  | ScaleDrone
  | IntervalDrone
  | ArpeggioDrones
  | KeySlider
  | StringSlider
  | Segments
  | Switch
  | IconToggle
  | Box
  | SideBySide
  | Live;

/** Column of blocks, with an optional maximum width, padding and gap. */
export interface Box {
  kind: 'box';
  blocks: readonly Block[];
  /** Maximum width of the column of blocks: 480 pixels (small), 600 pixels (medium) or 720 pixels (large). */
  size?: 'small' | 'medium' | 'large';
  /** Fraction of the available width to use: 0.5 for half of the width. */
  width?: number;
  /** Empty space above and below the column of blocks, in pixels. */
  padding?: number;
  gap?: number;
  /** True to make the blocks invisible. They still take up space on the page. */
  hidden?: boolean;
}

export interface SideBySide {
  kind: 'sideBySide';
  blocks: readonly Block[];
  /** Relative widths of the blocks: [2, 1] makes the first block twice as wide as the second block. */
  shares?: readonly number[];
  gap?: number;
  forceLTR?: boolean;
  /** True to centre the blocks in the row. Otherwise, they share the full width of the row. */
  compact?: boolean;
}

/** Musical key and guitar string that the learner has selected. All chapters of a lesson use the same selection. */
export interface Shared {
  key: MusicNote;
  /** True if the learner has chosen ♭ for the name of the key, false for ♯. Undefined: each chapter decides. */
  useFlats?: boolean;
  /** Value of the string slider: 1 moves all shapes one string higher. */
  string: number;
}

/** Default musical key and guitar string of a lesson. */
export const sharedAtStart: Shared = { key: MusicNote.a, string: 0 };

/** Learner's diagram settings, and the text direction of the learner's language. */
export interface Display {
  hint: DiagramHint;
  rootHighlight: DiagramRootHighlight;
  vertical: boolean;
  lefty: boolean;
  rightToLeft: boolean;
}

/** Part of a lesson that depends on the musical key or on settings. Created again after each change. */
export interface Live {
  kind: 'live';
  blocks: (shared: Shared, display: Display) => readonly Block[];
}

export const live = (blocks: Live['blocks']): Live => ({ kind: 'live', blocks });

export const box = (options: Omit<Box, 'kind' | 'blocks'>, ...blocks: Block[]): Box => ({
  kind: 'box',
  blocks,
  ...options,
});

export const sideBySide = (
  blocks: readonly Block[],
  options: Omit<SideBySide, 'kind' | 'blocks'> = {},
): SideBySide => ({ kind: 'sideBySide', blocks, ...options });
