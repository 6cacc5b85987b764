import type { NoteBox } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';

/** Box with the name of an interval. A tap plays the note `semitones` above the open A string. */
export const intervalBox = (text: string, semitones: number, look: NoteBox['look'] = 'tone'): NoteBox => ({
  text,
  midiKey: stringFretToMidi(1, semitones),
  look,
});
