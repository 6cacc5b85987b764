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

/** Appearance of a fretboard diagram. Missing values come from the learner's settings or from the defaults. */
export interface DiagramLook {
  /** Number of fret columns, including the column for open strings. */
  length?: number;
  /** First fret to show. By default the notes decide. */
  startFret?: number;
  /** True, the default: the lowest note is in the first column. False: the highest note is in the last column. */
  startAtLowestFret?: boolean;
  /** First fret of a diagram that has no notes. */
  defaultStartFret?: number;
  /** True: every column shows its fret number. False: only the first column does. Undefined: no numbers. */
  fretNumbers?: boolean;
  /** Shows a column for open strings before the first fret, with a cross on each muted string. */
  showOpenStrings?: boolean;
  /** Intervals whose dots have the highlight colour. */
  highlightedIntervals?: ReadonlySet<ChordInterval>;
  vertical?: boolean;
  rootHighlight?: DiagramRootHighlight;
  hint?: DiagramHint;
  /** Selects the dots that show their note or interval. All other dots show a question mark. */
  hintCondition?: DiagramHintCondition;
  /** Limits the question marks to these intervals. Other dots that `hintCondition` hides stay blank. */
  questionIntervals?: ReadonlySet<ChordInterval>;
  /** Spelling of note names. True: flats (B♭). False: sharps (A♯). Undefined: the spelling that fits the root. */
  useFlats?: boolean;
}

/** Appearance of a diagram, plus its key, its texts and its size. */
export interface DiagramOptions extends DiagramLook {
  /** Key in which the frets are written. Defaults to A. */
  rootKey?: MusicNote;
  /** Text below the diagram. */
  legend?: Text;
  /** Text above the diagram in its full-page view. */
  subtitle?: Text;
  /** Width relative to the available space. A diagram wider than 1 overlaps the margins. */
  widthFactor?: number;
  /** True if the shape doesn't fit on the fretboard. An icon then replaces the diagram. */
  unreachable?: boolean;
}

/** Fretboard diagram. A swipe plays its notes, a tap opens its full-page view. */
export interface DiagramBlock extends DiagramOptions {
  kind: 'diagram';
  frets: FretLists;
  /** Intervals of the chord or scale, from which the dots get their labels. */
  intervals: ReadonlySet<ChordInterval>;
}

/** Diagrams side by side. Long horizontal diagrams are stacked instead. */
export interface DiagramRow {
  kind: 'row';
  diagrams: readonly DiagramBlock[];
  /** Number of diagrams that fill the whole row. With fewer diagrams, space stays free. */
  count: number;
  /** True: the diagrams divide the full width. False: each diagram is as wide as in a row of three. */
  expanded: boolean;
  /** Keeps the order from left to right, also in Arabic. */
  forceLTR: boolean;
  /** Adds space above and below the row. */
  padding: boolean;
}

/** Chord diagram next to a picture of the fretting hand. */
export interface DiagramAndHand {
  kind: 'hand';
  /** Name of the picture, such as "cmajor". */
  picture: string;
  diagram: DiagramBlock;
  padding: boolean;
  /** Draws an arrow from the diagram to the picture. */
  arrow: boolean;
}

/** Symbol in a diagram legend: a part of the fretboard, or dots with the given labels. */
export type DiagramSign =
  'grid' | 'fretNumbers' | 'nut' | 'dot' | 'openString' | 'mutedString' | 'root' | readonly string[];

/** Legend that explains the symbols of diagrams. */
export interface DiagramLegend {
  kind: 'legend';
  lines: readonly { sign: DiagramSign; text: Text }[];
}

type Frets = FretLists | string;

const fretsOf = (frets: Frets) => (typeof frets === 'string' ? readShape(frets) : frets);

const noIntervals: ReadonlySet<ChordInterval> = new Set();

/**
 * Makes a diagram from frets in guitar notation, the low E string first: "x 0 2 2 2 0" is an A major chord, and "5,8"
 * puts two notes on one string.
 */
export const diagram = (
  frets: Frets,
  intervals: ReadonlySet<ChordInterval> = noIntervals,
  options: DiagramOptions = {},
): DiagramBlock => ({ kind: 'diagram', length: 5, ...options, frets: fretsOf(frets), intervals });

interface NamedOptions extends DiagramOptions {
  /** Puts the root into the legend: "A minor" instead of "minor". */
  named?: boolean;
}

/**
 * Makes a chord diagram with the chord's name as its legend. If the legend contains the root, the diagram also shows the
 * first fret's number, unless the nut is visible.
 */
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

/** Makes a diagram of a scale, or of a part of it, with the scale's name as its legend. */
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
