/** The parts that lessons and questions are made of. One renderer draws them all: pages/lessons/blocks. */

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

/** Blocks under one another, kept narrower than the page or given room. */
export interface Box {
  kind: 'box';
  blocks: readonly Block[];
  /** The most that the box may take: small 480, medium 600, large 720. */
  size?: 'small' | 'medium' | 'large';
  /** The part of the width that it takes. */
  width?: number;
  /** Above and below. */
  padding?: number;
  gap?: number;
  /** Whether the blocks aren't seen and only keep their room. */
  hidden?: boolean;
}

export interface SideBySide {
  kind: 'sideBySide';
  blocks: readonly Block[];
  /** How the width is shared. Absent: equally. */
  shares?: readonly number[];
  gap?: number;
  forceLTR?: boolean;
  /** Whether the parts stay as narrow as they are and stand in the middle. */
  compact?: boolean;
}

/** What the chapters of an opened lesson share: the key on the slider, and how many strings shapes are moved up. */
export interface Shared {
  key: MusicNote;
  string: number;
}

/** Until the learner moves a slider, unless the lesson says otherwise. */
export const sharedAtStart: Shared = { key: MusicNote.a, string: 0 };

/** How the learner sees diagrams at the moment. */
export interface Display {
  hint: DiagramHint;
  rootHighlight: DiagramRootHighlight;
  vertical: boolean;
  lefty: boolean;
  /** Whether the language is read from right to left. */
  rightToLeft: boolean;
}

/** Blocks that depend on what the learner has chosen. */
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
