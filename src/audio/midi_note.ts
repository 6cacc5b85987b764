import { stringFretToMidi } from '../theory/neck/midi_keys';

export interface MidiNote {
  /** MIDI key of the note. Only in the input of `allNotesToMidi`, this field contains the fret instead. */
  readonly midiKey: number;
  /** Called when the note becomes audible. */
  readonly callback?: () => void;
}

/** Converts frets to MIDI keys. `notes` has one list for each string, the low E string first. */
export function allNotesToMidi(notes: readonly (readonly MidiNote[] | null)[]): MidiNote[] {
  return notes.flatMap((onString, string) =>
    (onString ?? []).map(note => ({ ...note, midiKey: stringFretToMidi(string, note.midiKey) })),
  );
}
