import { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramHintCondition } from '../theory/neck/diagram_hint_condition';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import { type FretLists, lowestFretOf, readShape } from '../theory/neck/frets';
import type { ChordInterval } from '../theory/notes/chord_interval';
import { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';
import type { Text } from './text_blocks';

/** How a neck is drawn, and what its dots say. What is absent is as the learner likes it, or as usual. */
export interface DiagramLook {
  /** How many fret columns are shown, the one of the open strings among them. */
  length?: number;
  /** The first column, whatever the notes. */
  startFret?: number;
  /** Whether the shape begins at the first column (as usual) or ends at the last one. */
  startAtLowestFret?: boolean;
  /** The first column of a neck without notes. */
  defaultStartFret?: number;
  /** True: every column is numbered. False: the first one. Absent: none. */
  fretNumbers?: boolean;
  /** Keeps room for open strings before the first fret and crosses muted strings out. */
  showOpenStrings?: boolean;
  /** Dots of these intervals are filled in the highlight colour. */
  highlightedIntervals?: ReadonlySet<ChordInterval>;
  vertical?: boolean;
  rootHighlight?: DiagramRootHighlight;
  hint?: DiagramHint;
  /** Which dots tell their name, when not all do. The others show a question mark. */
  hintCondition?: DiagramHintCondition;
  /** Of the dots that may not tell their name, those that show a question mark. The others are blank. */
  questionIntervals?: ReadonlySet<ChordInterval>;
  /**
   * How notes are written. Absent: as the root's scale spells them. True and false: by their own name, black keys
   * as flats or as sharps.
   */
  useFlats?: boolean;
}

/** How a diagram is drawn, and what stands around it. */
export interface DiagramOptions extends DiagramLook {
  /** The key of the notes, A unless said otherwise. */
  rootKey?: MusicNote;
  /** Under the diagram. */
  legend?: Text;
  /** Over the diagram once it is opened large. */
  subtitle?: Text;
  /** How much of its room the diagram takes; above 1 it stands out at the sides. */
  widthFactor?: number;
  /** Whether the neck has no room for the shape. A sign then stands in its place. */
  unreachable?: boolean;
}

/** A neck with notes on it. A swipe plays it, a tap opens it large. */
export interface DiagramBlock extends DiagramOptions {
  kind: 'diagram';
  frets: FretLists;
  /** They name the dots. */
  intervals: ReadonlySet<ChordInterval>;
}

/** Diagrams beside each other; or one under another, when they lie flat and are long. */
export interface DiagramRow {
  kind: 'row';
  diagrams: readonly DiagramBlock[];
  /** How many would fill the row. */
  count: number;
  /** Whether the diagrams share the width. Otherwise each is as wide as in a row of three. */
  expanded: boolean;
  /** Keeps the order from left to right in every language. */
  forceLTR: boolean;
  /** Whether there is room above and below. */
  padding: boolean;
}

/** A chord beside a picture of the hand that holds it. */
export interface DiagramAndHand {
  kind: 'hand';
  /** The picture's name: "cmajor". */
  picture: string;
  diagram: DiagramBlock;
  padding: boolean;
  /** Whether an arrow leads from the diagram to the picture. */
  arrow: boolean;
}

/** What a diagram is drawn with, or dots with these names. */
export type DiagramSign =
  'grid' | 'fretNumbers' | 'nut' | 'dot' | 'openString' | 'mutedString' | 'root' | readonly string[];

/** The signs of diagrams, each with what it means. */
export interface DiagramLegend {
  kind: 'legend';
  lines: readonly { sign: DiagramSign; text: Text }[];
}

type Frets = FretLists | string;

const fretsOf = (frets: Frets) => (typeof frets === 'string' ? readShape(frets) : frets);

const noIntervals: ReadonlySet<ChordInterval> = new Set();

/** Notes on the neck, written as guitarists do: "x 0 2 2 2 0", with several notes of a string as "5,8". */
export const diagram = (
  frets: Frets,
  intervals: ReadonlySet<ChordInterval> = noIntervals,
  options: DiagramOptions = {},
): DiagramBlock => ({ kind: 'diagram', length: 5, ...options, frets: fretsOf(frets), intervals });

interface NamedOptions extends DiagramOptions {
  /** Whether the legend names the root too. */
  named?: boolean;
}

/** A chord, with its name as the legend. When that says the root, the fret numbers or the nut say where it is played. */
export const chord = (
  type: SubChordType,
  frets: Frets,
  {
    named = false,
    inversion = ChordInversion.root,
    ...options
  }: NamedOptions & { inversion?: ChordInversion } = {},
): DiagramBlock => {
  const shape = fretsOf(frets);
  return {
    kind: 'diagram',
    showOpenStrings: true,
    ...(named && lowestFretOf(shape) > 1 && { fretNumbers: false }),
    legend: texts =>
      named ? inversion.chordName(texts, options.rootKey ?? MusicNote.a, type) : type.str(texts),
    ...options,
    frets: shape,
    intervals: type.intervals,
  };
};

/** A scale or a part of it, with its name as the legend. */
export const scale = (
  type: SubScaleType,
  frets: Frets,
  { named = false, ...options }: NamedOptions = {},
): DiagramBlock => ({
  kind: 'diagram',
  length: 5,
  legend: texts => (named ? type.title(texts, options.rootKey ?? MusicNote.a) : type.str(texts)),
  ...options,
  frets: fretsOf(frets),
  intervals: type.intervals,
});

interface RowOptions {
  count?: number;
  expanded?: boolean;
  forceLTR?: boolean;
  padding?: boolean;
}

export const row = (
  diagrams: readonly DiagramBlock[],
  { count = diagrams.length, expanded = true, forceLTR = false, padding = true }: RowOptions = {},
): DiagramRow => ({ kind: 'row', diagrams, count, expanded, forceLTR, padding });

export const hand = (
  picture: string,
  diagram: DiagramBlock,
  { padding = true, arrow = false } = {},
): DiagramAndHand => ({
  kind: 'hand',
  picture,
  diagram: { length: 6, showOpenStrings: true, ...diagram },
  padding,
  arrow,
});

export const legend = (...lines: (readonly [sign: DiagramSign, text: Text])[]): DiagramLegend => ({
  kind: 'legend',
  lines: lines.map(([sign, text]) => ({ sign, text })),
});
