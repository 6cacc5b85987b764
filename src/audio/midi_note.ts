import { stringFretToMidi } from '../theory/neck/midi_keys';

interface PlayedNote {
  /** Called when the note becomes audible. */
  readonly callback?: () => void;
}

export interface MidiNote extends PlayedNote {
  readonly midiKey: number;
}

/** Note of a diagram. Its pitch also depends on the string. */
export interface FretNote extends PlayedNote {
  readonly fret: number;
}

/** Converts the notes of a diagram to MIDI notes. `notes` has one list for each string, the low E string first. */
export function allNotesToMidi(notes: readonly (readonly FretNote[] | null)[]): MidiNote[] {
  return notes.flatMap((onString, string) =>
    (onString ?? []).map(({ fret, ...note }) => ({ ...note, midiKey: stringFretToMidi(string, fret) })),
  );
}
