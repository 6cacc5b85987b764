import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';

/** Button that plays a scale over a drone, a long bass note. */
export interface ScaleDrone {
  kind: 'scaleDrone';
  scale: SubScaleType;
}

/** Button that plays an interval over a drone, a long bass note. Without a `rootKey` each press uses a random key. */
export interface IntervalDrone {
  kind: 'intervalDrone';
  interval: ChordInterval;
  rootKey?: MusicNote;
  /** Number of octaves to move the notes up. Random for each press if undefined. */
  octaveShift?: number;
  /** Puts the drone above the interval's note instead of below it. */
  inverted?: boolean;
}

/** One button for each chord type. It plays the chord's tones one after another over a drone. */
export interface ArpeggioDrones {
  kind: 'arpeggioDrones';
  types: readonly SubChordType[];
  /** Shows the chord's name below each button. */
  named: boolean;
}

export const scaleDrone = (scale: SubScaleType): ScaleDrone => ({ kind: 'scaleDrone', scale });

export const intervalDrone = (
  interval: ChordInterval,
  options: Omit<IntervalDrone, 'kind' | 'interval'> = {},
): IntervalDrone => ({ kind: 'intervalDrone', interval, ...options });

export const arpeggioDrones = (types: readonly SubChordType[], { named = true } = {}): ArpeggioDrones => ({
  kind: 'arpeggioDrones',
  types,
  named,
});
