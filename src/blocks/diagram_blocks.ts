import { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { DiagramHint } from '../theory/neck/diagram_hint';
import type { DiagramHintCondition } from '../theory/neck/diagram_hint_condition';
import type { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import { type FretLists, lowestFretOf, readShape } from '../theory/neck/frets';
import type { ChordInterval } from '../theory/notes/chord_interval';
import { MusicNote } from '../theory/notes/music_note';
import type { Text } from './text_blocks';

/** Appearance of a fretboard diagram. Missing values come from the learner's settings or from the defaults. */
export interface DiagramLook {
  /** Number of frets that the diagram shows. The column for open strings counts as a fret. */
  length?: number;
  /** First fret that the diagram shows. By default, it is derived from the notes. */
  startFret?: number;
  /** True: the lowest note is on the first visible fret (default). False: the highest note is on the last fret. */
  startAtLowestFret?: boolean;
  /** First fret of a diagram that has no notes. */
  defaultStartFret?: number;
  /** Fret numbers beside the diagram. True: for every fret. False: only for the first fret. Undefined: none. */
  fretNumbers?: boolean;
  /** True to show open strings, and a cross on muted strings, in a column before the first fret. */
  showOpenStrings?: boolean;
  /** Intervals whose dots are highlighted with a different colour. */
  highlightedIntervals?: ReadonlySet<ChordInterval>;
  vertical?: boolean;
  rootHighlight?: DiagramRootHighlight;
  hint?: DiagramHint;
  /** Selects the dots that show their note or interval. All other dots show a question mark. */
  hintCondition?: DiagramHintCondition;
  /** Intervals whose dots can show a question mark. Dots of other intervals stay blank instead. */
  questionIntervals?: ReadonlySet<ChordInterval>;
  /** True to write flats (B♭), false to write sharps (A♯). Default: depends on the key. */
  useFlats?: boolean;
}

/** Appearance, musical key, texts and size of a fretboard diagram. */
export interface DiagramOptions extends DiagramLook {
  /** Key of the chord or scale in the diagram. Default: A. */
  rootKey?: MusicNote;
  /** Text below the diagram. */
  legend?: Text;
  /** Name for screen readers. Only needed for a diagram without notes and legend. */
  name?: Text;
  /** Text above the large diagram that opens after a tap. */
  subtitle?: Text;
  /** Width of the diagram relative to the available space. Diagrams with a width above 1 extend into the margins. */
  widthFactor?: number;
  /** True if the notes can't be played on these strings. The app then shows an icon instead of the diagram. */
  unreachable?: boolean;
}

/** Fretboard diagram. A swipe plays its notes, and a tap opens a larger diagram. */
export interface DiagramBlock extends DiagramOptions {
  kind: 'diagram';
  frets: FretLists;
  /** Intervals of the chord or scale. They determine the labels of the dots. */
  intervals: ReadonlySet<ChordInterval>;
}

/** Row of diagrams. Long horizontal diagrams are placed below one another instead. */
export interface DiagramRow {
  kind: 'row';
  diagrams: readonly DiagramBlock[];
  /** Number of diagrams for which the row has space. If there are fewer diagrams, they are centred. */
  count: number;
  /** True to let the diagrams fill the row. Otherwise, each diagram takes up a third of the row. */
  expanded: boolean;
  /** True to order the diagrams from left to right, even in right-to-left languages. */
  forceLTR: boolean;
  /** True to add space above and below the row of diagrams. */
  padding: boolean;
}

/** Chord diagram next to a picture of the fretting hand. */
export interface DiagramAndHand {
  kind: 'hand';
  /** File name of the picture without extension, such as "cmajor". */
  picture: string;
  diagram: DiagramBlock;
  padding: boolean;
  /** True to show an arrow between the fretboard diagram and the picture of the guitar. */
  arrow: boolean;
}

/** Part of a fretboard diagram that a legend explains: for example the nut, or dots with the labels "R" and "5". */
export type DiagramSign =
  'grid' | 'fretNumbers' | 'nut' | 'dot' | 'openString' | 'mutedString' | 'root' | readonly string[];

/** List that explains the symbols in fretboard diagrams. */
export interface DiagramLegend {
  kind: 'legend';
  lines: readonly { sign: DiagramSign; text: Text }[];
}

type Frets = FretLists | string;

const fretsOf = (frets: Frets) => (typeof frets === 'string' ? readShape(frets) : frets);

const noIntervals: ReadonlySet<ChordInterval> = new Set();

/**
 * Creates a diagram from the frets on each string, from low E to high E: "x 0 2 2 2 0" is an A major chord. "5,8"
 * stands for two notes on the same string.
 */
export const diagram = (
  frets: Frets,
  intervals: ReadonlySet<ChordInterval> = noIntervals,
  options: DiagramOptions = {},
): DiagramBlock => ({ kind: 'diagram', length: 5, ...options, frets: fretsOf(frets), intervals });

interface NamedOptions extends DiagramOptions {
  /** True to include the root in the legend: "A minor" instead of "Minor". */
  named?: boolean;
}

/** Creates a diagram of a chord, with the name of the chord as its legend. */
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
