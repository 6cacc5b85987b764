/** Building blocks of lessons and questions, as plain data. The components in pages/lessons/blocks draw them. */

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

/** Stacks blocks vertically, with an optional maximum width, padding and gap. */
export interface Box {
  kind: 'box';
  blocks: readonly Block[];
  /** Maximum width in pixels: small 480, medium 600, large 720. */
  size?: 'small' | 'medium' | 'large';
  /** Share of the available width, from 0 to 1. */
  width?: number;
  /** Space above and below the box, in pixels. */
  padding?: number;
  gap?: number;
  /** Makes the blocks invisible but keeps the space that they take. */
  hidden?: boolean;
}

export interface SideBySide {
  kind: 'sideBySide';
  blocks: readonly Block[];
  /** Relative width of each block. By default all blocks are equally wide. */
  shares?: readonly number[];
  gap?: number;
  forceLTR?: boolean;
  /** Centres the blocks at their own width instead of filling the row. */
  compact?: boolean;
}

/** Choices that all chapters of an opened lesson share: the key, and how many strings the shapes are moved up. */
export interface Shared {
  key: MusicNote;
  string: number;
}

/** Initial key and string, for lessons that don't set their own. */
export const sharedAtStart: Shared = { key: MusicNote.a, string: 0 };

/** The learner's current display settings for diagrams. */
export interface Display {
  hint: DiagramHint;
  rootHighlight: DiagramRootHighlight;
  vertical: boolean;
  lefty: boolean;
  rightToLeft: boolean;
}

/** Blocks that are computed again when the learner changes the shared key, the string or a display setting. */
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
