/**
 * Controls inside lessons, such as sliders and switches. Each control shows the current value of one named choice and
 * changes it.
 */

import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { Text } from './text_blocks';

/** Slider that selects the lesson's key. */
export interface KeySlider {
  kind: 'keySlider';
  /** Chord type to show after the note: with `min` the slider says "Amin" instead of "A". */
  type?: SubChordType;
  /**
   * Notes that decide whether a black key gets its sharp or its flat name: B♭ for a major chord, G♯ for a minor one.
   * Absent: those of `type` or, without a type, of the major scale.
   */
  spelledFor?: { readonly intervals: Iterable<ChordInterval> };
  naturalsOnly?: boolean;
  /** When to offer the ♯/♭ switch: only while diagrams show note names, or always. Without a value: never. */
  accidentals?: 'withNotes' | 'always';
}

/** Slider that moves a shape to higher strings. */
export interface StringSlider {
  kind: 'stringSlider';
  /** Number of strings that the shape is currently moved up. */
  string: number;
  /** Lowest string that the slider offers: 0 is the low E string. */
  rootString: number;
}

export interface Segments {
  kind: 'segments';
  /** Name of the choice that the segments change. */
  choice: string;
  value: unknown;
  /** Two controls can share one choice. If the other control has the current value, no segment here is selected. */
  options: readonly SegmentOption[];
}

interface SegmentOption {
  value: unknown;
  label: Text;
  /** Values for other choices that this option sets too. */
  also?: object;
}

/** Icon button that switches a choice on and off. */
export interface IconToggle {
  kind: 'iconToggle';
  choice: string;
  value: boolean;
  icon: 'decompose';
  /** Accessible name and tooltip of the icon. */
  label: Text;
}

/** Switch between two labels: "Off-label ⬤── On-label". */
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
