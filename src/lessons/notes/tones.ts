/** Rows of note boxes, written as text: "A B♭ B". */

import { type Box, box, live } from '../../blocks/block';
import { type NoteBox, type NoteBoxes, notes } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';
import { MusicNote } from '../../theory/notes/music_note';

const semitones = { '': 0, '♯': 1, '♭': -1 };

/** Returns the MIDI key of a note: "E2" → 40. Without an octave number, uses the octave above the open A string. */
export function midiKeyOf(name: string): number {
  const [, letter, accidental = '', octave] = /^([A-G])([♯♭]?)(\d)?$/.exec(name) ?? [];
  const natural = MusicNote.naturals.find(({ symbol }) => symbol === letter);
  if (!natural) throw new SyntaxError(`Invalid note name: ${name}`);
  const nearest = stringFretToMidi(1, 0) + natural.realIndex;
  const octavesUp = octave === undefined ? 0 : +octave - (letter === 'A' || letter === 'B' ? 2 : 3);
  return nearest + 12 * octavesUp + semitones[accidental as keyof typeof semitones];
}

const tone = (name: string): NoteBox => ({ text: name, midiKey: midiKeyOf(name) });

/** Row of note boxes that play when the learner taps or swipes over them. */
export const tones = (names: string, options?: Parameters<typeof notes>[1]): NoteBoxes =>
  notes(names.split(' ').map(tone), options);

/** Row of the twelve notes from A to G♯. `names` contains the names of the notes, such as "A B♭ B C D♭". */
export const twelveTones = (names: string): NoteBoxes =>
  notes(
    names.split(' ').map((text, semitones) => ({ text, midiKey: midiKeyOf('A') + semitones })),
    { padding: 0 },
  );

/** Row of the seven natural notes of an octave. Notes that a guitar can't play are faint and silent. */
export function octaveRow(octave: number): NoteBoxes {
  const [lowest, highest] = [stringFretToMidi(0, 0), stringFretToMidi(5, 24)];
  const boxes = [...'CDEFGAB'].map((letter): NoteBox => {
    const text = `${letter}${octave}`;
    const midiKey = midiKeyOf(text);
    return lowest <= midiKey && midiKey <= highest ? { text, midiKey } : { text, look: 'faint' };
  });
  return notes(boxes, { big: true, padding: 0 });
}

/** Row of notes with signs between them, such as "A → B♭ → B". Arrows point to the left in right-to-left languages. */
export function relation(line: string): Box {
  const parts = line.split(' ');
  const boxOf = (part: string, rightToLeft: boolean): NoteBox =>
    /^[A-G]/.test(part) ? tone(part) : { text: part === '→' && rightToLeft ? '←' : part, look: 'sign' };
  return box(
    { size: 'small', width: parts.length / 9 },
    live((_, { rightToLeft }) => [
      notes(
        parts.map(part => boxOf(part, rightToLeft)),
        { big: true, padding: 0 },
      ),
    ]),
  );
}
