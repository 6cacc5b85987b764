import { stringFretToMidi } from '../theory/neck/midi_keys';

export interface MidiNote {
  /** In lists by string (`allNotesToMidi`) still the fret. */
  readonly midiKey: number;
  /** Run when the note is heard. */
  readonly callback?: () => void;
}

/** The notes of all strings, the low E string first, their frets raised to keys. */
export function allNotesToMidi(notes: readonly (readonly MidiNote[] | null)[]): MidiNote[] {
  return notes.flatMap((onString, string) =>
    (onString ?? []).map(note => ({ ...note, midiKey: stringFretToMidi(string, note.midiKey) })),
  );
}
