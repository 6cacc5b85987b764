import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordInterval } from '../theory/notes/chord_interval';
import type { MusicNote } from '../theory/notes/music_note';
import type { SubScaleType } from '../theory/scales/scale_type';

/** Button that plays a scale over a drone (a long bass note). */
export interface ScaleDrone {
  kind: 'scaleDrone';
  scale: SubScaleType;
}

/** Button that plays an interval over a drone (a long bass note). By default, each tap uses a random key. */
export interface IntervalDrone {
  kind: 'intervalDrone';
  interval: ChordInterval;
  rootKey?: MusicNote;
  /** Number of octaves added to the note that is played with the drone. If undefined, random for each tap. */
  octaveShift?: number;
  /** True if the drone is the higher note of the interval. By default, it is the lower note. */
  inverted?: boolean;
}

/** Row of buttons. Each button plays the notes of a chord one after another over a drone (a long bass note). */
export interface ArpeggioDrones {
  kind: 'arpeggioDrones';
  types: readonly SubChordType[];
  /** True to show the name of the chord below each button. */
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
