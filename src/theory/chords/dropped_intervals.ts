import type { ChordInterval } from '../notes/chord_interval';
import type { ChordInversion } from './chord_inversion';
import type { SubChordType } from './chord_type';

export interface Voices {
  /** Interval between the root and each voice, starting with the lowest voice. */
  intervals: ReadonlySet<ChordInterval>;
  /** MIDI key of each voice for a chord on A, starting with the lowest voice. */
  midiKeys: readonly number[];
}

interface Voice {
  interval: ChordInterval;
  midiKey: number;
}

/**
 * Returns the close voicing from which a drop 2 or drop 3 voicing is made. `inversion` is the inversion of the drop
 * voicing, not of the close voicing.
 */
function closeVoicing(type: SubChordType, inversion: ChordInversion, drop: 2 | 3): Voice[] {
  const tones = [...type.intervals];
  const turns = drop + inversion.index;
  const start = turns % 4;
  const lowest = 45 + (turns > 3 ? 12 : 0);
  return [...tones.slice(start), ...tones.slice(0, start)].map((interval, place) => ({
    interval,
    midiKey: lowest + interval.realIndexOctave + (place < tones.length - start ? 0 : 12),
  }));
}

const ordered = (voices: readonly Voice[]): Voices => ({
  intervals: new Set(voices.map(voice => voice.interval)),
  midiKeys: voices.map(voice => voice.midiKey),
});

/** Returns the voices of the close voicing from which a drop 2 or drop 3 voicing is made. */
export const undroppedIntervals = (type: SubChordType, inversion: ChordInversion, drop: 2 | 3): Voices =>
  ordered(closeVoicing(type, inversion, drop));

/**
 * Returns the voices of a drop 2 or drop 3 voicing: the second or third voice from the top moves down an octave and
 * becomes the bass.
 */
export function droppedIntervals(type: SubChordType, inversion: ChordInversion, drop: 2 | 3): Voices {
  const voices = closeVoicing(type, inversion, drop);
  const dropped = voices
    .splice(voices.length - drop, 1)
    .map(voice => ({ ...voice, midiKey: voice.midiKey - 12 }));
  return ordered([...dropped, ...voices]);
}
