/**
 * Controls in lessons, such as sliders and switches. Each control shows and changes one of the learner's choices, such
 * as the musical key.
 */

import type { SubChordType } from '../theory/chords/chord_type';
import { DiagramHint } from '../theory/neck/diagram_hint';
import type { Text } from './text_blocks';

/** Slider that selects the musical key of the diagrams, formulas and sounds on a page. */
export interface KeySlider {
  kind: 'keySlider';
  /** Chord type to add to the label of the slider: "Amin" instead of "A". */
  type?: SubChordType;
  naturalsOnly?: boolean;
  /** When to show a switch between ♯ and ♭: always, or only while diagrams show note names. Default: never. */
  accidentals?: 'withNotes' | 'always';
}

/** Slider that moves the shapes in diagrams to higher strings. */
export interface StringSlider {
  kind: 'stringSlider';
  /** Number of strings by which the shapes are moved: 1 moves a shape from the A string to the D string. */
  string: number;
  /** Lowest string that the learner can select. 0 is the low E string. */
  lowestString: number;
}

export interface Segments {
  kind: 'segments';
  /** Key under which the selected value is stored, such as "type" for buttons that select a chord type. */
  choice: string;
  value: unknown;
  /** Buttons in this row. None of them is selected if `value` belongs to a button in another row. */
  options: readonly SegmentOption[];
}

interface SegmentOption {
  value: unknown;
  label: Text;
  /** Other choices that a tap on the button also changes, with their new values: `{ decomposed: false }`. */
  also?: object;
}

/** Icon button that turns an option on or off. */
export interface IconToggle {
  kind: 'iconToggle';
  choice: string;
  value: boolean;
  icon: 'decompose';
  /** Tooltip of the button. Screen readers read it too. */
  label: Text;
}

/** Switch with a label on each side, such as "♯ ⬤── ♭". */
export interface Switch {
  kind: 'switch';
  choice: string;
  value: boolean;
  offLabel: Text;
  onLabel: Text;
}

/** True if a key slider has a switch between ♯ and ♭. */
export const hasAccidentalSwitch = (
  { accidentals }: Pick<KeySlider, 'accidentals'>,
  { hint }: { hint: DiagramHint },
): boolean => accidentals === 'always' || (accidentals === 'withNotes' && hint === DiagramHint.notes);

export const keySlider = (options: Omit<KeySlider, 'kind'> = {}): KeySlider => ({
  kind: 'keySlider',
  ...options,
});

export const stringSlider = (string: number, lowestString = 0): StringSlider => ({
  kind: 'stringSlider',
  string,
  lowestString,
});

export const segments = <T>(
  choice: string,
  value: T | undefined,
  options: readonly (readonly [value: T, label: Text])[],
  { also }: { also?: (value: T) => object } = {},
): Segments => ({
  kind: 'segments',
  choice,
  value,
  options: options.map(([value, label]) => ({ value, label, ...(also && { also: also(value) }) })),
});

export const labelledSwitch = (choice: string, value: boolean, offLabel: Text, onLabel: Text): Switch => ({
  kind: 'switch',
  choice,
  value,
  offLabel,
  onLabel,
});

export const iconToggle = (
  choice: string,
  value: boolean,
  icon: IconToggle['icon'],
  label: Text,
): IconToggle => ({ kind: 'iconToggle', choice, value, icon, label });
