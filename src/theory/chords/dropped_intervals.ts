import type { ChordInterval } from '../notes/chord_interval';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

export interface Voices {
  /** From the lowest voice up. */
  intervals: ReadonlySet<ChordInterval>;
  /** What each voice sounds, in the key of A. */
  midiKeys: readonly number[];
}

/**
 * The drop voicing of a chord of four tones: in the close voicing that gives the inversion asked for, the second or
 * third voice from the top goes down an octave and becomes the bass.
 */
export function droppedIntervals(type: SubChordType, inversion: ChordInversion, drop: 2 | 3): Voices {
  const tones = [...type.intervals];
  const turns = drop + inversion.index;
  const start = turns % 4;
  const lowest = 45 + (turns > 3 ? 12 : 0);
  const voices = [...tones.slice(start), ...tones.slice(0, start)].map((interval, place) => ({
    interval,
    midiKey: lowest + interval.realIndexOctave + (place < tones.length - start ? 0 : 12),
  }));
  const dropped = voices
    .splice(tones.length - drop, 1)
    .map(voice => ({ ...voice, midiKey: voice.midiKey - 12 }));
  const ordered = [...dropped, ...voices];
  return {
    intervals: new Set(ordered.map(voice => voice.interval)),
    midiKeys: ordered.map(voice => voice.midiKey),
  };
}
