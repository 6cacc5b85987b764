import type { NoteBox } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';

/** A sign that sounds so many semitones above the open A string. */
export const intervalBox = (text: string, semitones: number, look: NoteBox['look'] = 'tone'): NoteBox => ({
  text,
  midiKey: stringFretToMidi(1, semitones),
  look,
});
