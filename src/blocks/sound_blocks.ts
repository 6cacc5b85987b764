import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';

/** A button that lets a scale be heard over a drone. */
export interface ScaleDrone {
  kind: 'scaleDrone';
  scale: SubScaleType;
}

/** A button that lets an interval be heard over a drone, in another key each time unless one is given. */
export interface IntervalDrone {
  kind: 'intervalDrone';
  interval: ChordInterval;
  rootKey?: MusicNote;
  /** Drawn anew for each press when left out. */
  octaveShift?: number;
  /** The drone sounds above the interval. */
  inverted?: boolean;
}

/** A button for each chord that lets its tones be heard over a drone. */
export interface ArpeggioDrones {
  kind: 'arpeggioDrones';
  types: readonly SubChordType[];
  /** Whether their names stand below them. */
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
