/** Rows of notes that are written as they are read: "A B♭ B". */

import { type Box, box, live } from '../../blocks/block';
import { type NoteBox, type NoteBoxes, notes } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';
import { MusicNote } from '../../theory/notes/music_note';

const semitones = { '': 0, '♯': 1, '♭': -1 };

/**
 * The MIDI key of a note such as "B♭" or "E2". Octaves are counted from C, as tuners do: the open A string is A2.
 * Without a number it is the first such note from there up.
 */
export function keyOf(name: string): number {
  const [, letter, accidental = '', octave] = /^([A-G])([♯♭]?)(\d)?$/.exec(name) ?? [];
  const natural = MusicNote.naturals.find(({ symbol }) => symbol === letter);
  if (!natural) throw new SyntaxError(`Not a note: ${name}`);
  const nearest = stringFretToMidi(1, 0) + natural.realIndex;
  const octavesUp = octave === undefined ? 0 : +octave - (letter === 'A' || letter === 'B' ? 2 : 3);
  return nearest + 12 * octavesUp + semitones[accidental as keyof typeof semitones];
}

const tone = (name: string): NoteBox => ({ text: name, midiKey: keyOf(name) });

/** Notes to tap and swipe over. */
export const tones = (names: string, options?: Parameters<typeof notes>[1]): NoteBoxes =>
  notes(names.split(' ').map(tone), options);

/** The twelve notes from A up, by these names. A♭ comes last and is as high as G♯. */
export const twelveTones = (names: string): NoteBoxes =>
  notes(
    names.split(' ').map((text, semitones) => ({ text, midiKey: keyOf('A') + semitones })),
    { padding: 0 },
  );

/** All natural notes of an octave. Those that no guitar has are silent. */
export function octaveRow(octave: number): NoteBoxes {
  const [lowest, highest] = [stringFretToMidi(0, 0), stringFretToMidi(5, 24)];
  const boxes = [...'CDEFGAB'].map((letter): NoteBox => {
    const text = `${letter}${octave}`;
    const midiKey = keyOf(text);
    return lowest <= midiKey && midiKey <= highest ? { text, midiKey } : { text, look: 'faint' };
  });
  return notes(boxes, { big: true, padding: 0 });
}

/** Notes with signs between them: "A → B♭ → B". Arrows point in the reading direction. */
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
