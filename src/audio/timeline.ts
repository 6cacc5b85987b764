/** Computes the chunk actions that play notes, chords and drones. */

import { CHUNK_MS, type ChunkAction, none } from './chunk_action';
import type { MidiNote } from './midi_note';

const DRONE_FADE_MS = 800;

export interface TimelineOptions {
  readonly volume: number;
  readonly droneVolume: number;
  readonly drone?: MidiNote;
}

const chunksIn = (ms: number) => Math.floor(ms / CHUNK_MS);

/** Number of the chunk in which the first note starts. Earlier chunks fade in the drone. */
const firstChunk = ({ drone }: TimelineOptions) => (drone ? chunksIn(DRONE_FADE_MS) : 0);

/** Returns the actions that play notes one after another. Each note ends when the next note starts. */
export function singleNotesTimeline(
  notes: readonly MidiNote[],
  noteDurationMs: number,
  options: TimelineOptions,
): ChunkAction[] {
  const steps = chunksIn(noteDurationMs);
  const offset = firstChunk(options);
  const actions = notes.map((note, index) => {
    const before = notes[index - 1];
    return {
      ...none,
      chunk: offset + index * steps,
      keysOn: [note.midiKey],
      keysOff: before ? [before.midiKey] : [],
      velocity: options.volume,
      callback: note.callback,
    };
  });
  const end = offset + steps * notes.length;
  return timeline(actions, options, fade({ startMs: end * CHUNK_MS, lengthMs: options.drone ? 2000 : 1000 }));
}

/**
 * Returns the actions that play a chord. Its notes start `strumDelayMs` apart and keep ringing. With a delay below
 * `CHUNK_MS`, all notes start together.
 */
export function chordTimeline(
  notes: readonly MidiNote[],
  strumDelayMs: number,
  options: TimelineOptions,
): ChunkAction[] {
  const steps = chunksIn(strumDelayMs);
  const offset = firstChunk(options);
  const strokes = steps < 1 ? [notes] : notes.map(note => [note]);
  const actions = strokes.map((stroke, index) => ({
    ...none,
    chunk: offset + index * steps,
    keysOn: stroke.map(note => note.midiKey),
    velocity: options.volume,
    callback: () => {
      for (const note of stroke) note.callback?.();
    },
  }));
  const end = offset + steps * notes.length;
  return timeline(actions, options, fade({ startMs: end * CHUNK_MS + 2000, lengthMs: 1000 }));
}

/**
 * Returns the actions that play a tapped note while other notes sound. Pending notes of a strummed chord are still
 * played, but pending notes of a melody are cancelled.
 */
export function addedNoteTimeline(
  note: MidiNote,
  volume: number,
  pending: readonly ChunkAction[] = [],
): ChunkAction[] {
  const end = pending.findIndex(({ keysOn, keysOff }) => keysOff.length > 0 || keysOn.length === 0);
  const kept = end < 0 ? pending : pending.slice(0, end);
  const added = { ...none, keysOn: [note.midiKey], velocity: volume, callback: note.callback };
  const [next] = kept;
  // Each chunk (50 ms of sound) can have only one action, which starts all notes of the chunk.
  const actions = next?.chunk === 0 ? [combined(next, added), ...kept.slice(1)] : [added, ...kept];
  const lastMs = (actions.at(-1)?.chunk ?? 0) * CHUNK_MS;
  return [...actions, ...fade({ startMs: lastMs + 500, lengthMs: 1000 })];
}

/** Returns the actions that fade out the current sound from its volume factor `gain`. */
export const fadeOut = (gain: number): ChunkAction[] =>
  fade({ startMs: 0, lengthMs: 1000 }).map(step => ({
    ...step,
    startGain: gain * step.startGain,
    endGain: gain * step.endGain,
  }));

const combined = (action: ChunkAction, added: ChunkAction): ChunkAction => ({
  ...action,
  keysOn: [...action.keysOn, ...added.keysOn],
  callback() {
    action.callback?.();
    added.callback?.();
  },
});

function timeline(
  actions: readonly ChunkAction[],
  { drone, droneVolume }: TimelineOptions,
  fadeOut: readonly ChunkAction[],
): ChunkAction[] {
  return [...(drone ? droneActions(drone, droneVolume) : []), ...actions, ...fadeOut];
}

/** Returns the actions that fade in the drone. The drone then sounds until the final fade-out. */
function droneActions(drone: MidiNote, velocity: number): ChunkAction[] {
  const start = { keysOn: [drone.midiKey], velocity, callback: drone.callback };
  const fadeIn = fade({ startMs: 0, lengthMs: DRONE_FADE_MS, isFadeOut: false });
  return fadeIn.map(step => (step.chunk === 0 ? { ...step, ...start } : step));
}

function fade({
  startMs,
  lengthMs,
  isFadeOut = true,
}: {
  startMs: number;
  lengthMs: number;
  isFadeOut?: boolean;
}): ChunkAction[] {
  const length = chunksIn(lengthMs);
  const gainAt = (step: number) => (isFadeOut ? 1 - step / length : step / length);
  return Array.from({ length }, (_, step) => ({
    ...none,
    chunk: chunksIn(startMs) + step,
    startGain: gainAt(step),
    endGain: gainAt(step + 1),
  }));
}
