/** Notes that are played over a drone (a long, constant note), as MIDI keys. */

import { type RandomInteger, randomInteger } from '../../utils/random';
import { shuffled } from '../../utils/shuffled';
import { ChordInterval } from '../notes/chord_interval';
import { MusicNote } from '../notes/music_note';
import { allNotesToMidiBasic, droneToMidi, intervalToMidi, noteToMidi } from './midi_keys';
import { NotesGenerator } from './notes_generator';

const LOW_E = 40;

/** Step of a melody: a degree of the scale, counted from 0, and whether the note is played an octave lower. */
export type ScaleStep = readonly [degree: number, lower: boolean];

type Intervals = ReadonlySet<ChordInterval>;

const withOctave = (intervals: Intervals) => [...new Set(intervals).add(ChordInterval.octave)];

/**
 * Returns a melody of scale notes as MIDI keys, with one note for each step. Short scales repeat some notes, and long
 * scales skip some.
 */
export function scaleNotes(
  { intervals }: { readonly intervals: Intervals },
  steps: readonly ScaleStep[],
  root: number,
): number[] {
  const scale = withOctave(intervals);
  return steps.map(([degree, lower]) => {
    const index = steps.length === scale.length ? degree : Math.round((degree / steps.length) * scale.length);
    const interval = scale[Math.min(index, scale.length - 1)];
    const semitones = interval === ChordInterval.octave ? 12 : (interval?.realIndex ?? 0);
    return root + semitones - (lower ? 12 : 0);
  });
}

export const randomKey = (draw: RandomInteger = randomInteger): MusicNote => MusicNote.aboveA(draw(12));

/** Notes played one after another over a drone, as MIDI keys. */
interface NotesOverDrone {
  drone: number;
  notes: number[];
}

/**
 * Returns a drone on the root of a scale, and one octave of the scale in random order. The octave starts on a random
 * string.
 */
export function scaleOverDrone(
  scale: { readonly intervals: Intervals },
  key: MusicNote = randomKey(),
): NotesOverDrone {
  const steps = withOctave(scale.intervals).map((_, degree): ScaleStep => [degree, false]);
  const root = noteToMidi(key, { string: randomInteger(6) });
  return { drone: droneToMidi(key), notes: scaleNotes(scale, shuffled(steps), root) };
}

/** Returns a drone, and the notes of a chord over two octaves in random order. */
export function arpeggioNotes(
  { intervals }: { readonly intervals: Intervals },
  key: MusicNote = randomKey(),
): NotesOverDrone {
  const frets = NotesGenerator.generateOctavesArpeggio(0, intervals, key, false) ?? [];
  return { drone: droneToMidi(key), notes: shuffled(allNotesToMidiBasic(frets)) };
}

interface IntervalOptions {
  /** Note of the drone (a long, constant note). Random if undefined. */
  key?: MusicNote;
  /** Number of octaves added to the note that is played with the drone. Random if undefined. */
  octaveShift?: number;
  /** True if the drone is the higher note of the interval. */
  inverted?: boolean;
}

/**
 * Returns the two notes of an interval as MIDI keys: a drone, and a note that is never below the open low E string.
 */
export function intervalNotes(
  interval: ChordInterval,
  { key = randomKey(), inverted = false, octaveShift = randomInteger(inverted ? 2 : 3) - 1 }: IntervalOptions,
): { drone: number; note: number } {
  const note = intervalToMidi(interval, key) + 12 * octaveShift;
  return { drone: droneToMidi(key, { inverted }), note: note < LOW_E ? note + 12 : note };
}
