/** What the learner moves or picks. Each control names the choice that it changes and shows its present value. */

import type { SubChordType } from '../theory/chords/chord_type';
import type { Text } from './text_blocks';

/** Shows and changes the choice `key`. */
export interface KeySlider {
  kind: 'keySlider';
  /** The slider then names the chord on the note. */
  type?: SubChordType;
  naturalsOnly?: boolean;
  /** Offers to write black keys as flats: while the hints are notes, or always. */
  accidentals?: 'withNotes' | 'always';
}

/** Changes the choice `string`, the number of strings that a shape is moved up. */
export interface StringSlider {
  kind: 'stringSlider';
  string: number;
  /** The string that the slider starts from. */
  rootString: number;
}

export interface Segments {
  kind: 'segments';
  /** The name of the choice that changes. */
  choice: string;
  value: unknown;
  /** Several controls may share a choice: then the value may be missing here. */
  options: readonly SegmentOption[];
}

interface SegmentOption {
  value: unknown;
  label: Text;
  /** Other choices that change along with this one. */
  also?: object;
}

/** A button with an icon that is on or off. */
export interface IconToggle {
  kind: 'iconToggle';
  choice: string;
  value: boolean;
  icon: 'decompose';
  /** For those who can't see the icon, and who hold it. */
  label: Text;
}

/** Two words with a switch between them. */
export interface Switch {
  kind: 'switch';
  choice: string;
  value: boolean;
  offLabel: Text;
  onLabel: Text;
}

export const keySlider = (options: Omit<KeySlider, 'kind'> = {}): KeySlider => ({
  kind: 'keySlider',
  ...options,
});

export const stringSlider = (string: number, rootString = 0): StringSlider => ({
  kind: 'stringSlider',
  string,
  rootString,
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
