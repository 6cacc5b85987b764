/** The chords of a progression in a key: how they are called and how they sound without a voicing. */

import { intervalToMidi } from '../../audio/midi_note';
import type { SubChordType } from '../../theory/chords/chord_type';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import type { ChordProgression } from '../../theory/progressions/chord_progression';
import type { ProgressionElement } from '../../theory/progressions/progression_element';

/** The roots of all chords. Lowered degrees turn every black key into a flat, unless the key itself is a sharp. */
export function chordRoots({ elements }: ChordProgression, key: MusicNote): MusicNote[] {
  const preferFlat = !key.flat && elements.some(({ function: { numeral } }) => numeral.startsWith('♭'));
  return elements.map(element => element.function.note(key, preferFlat));
}

/** The plainest chord that can be played for it. It names the chord, whatever is played. */
export function plainType({ quality }: ProgressionElement): SubChordType {
  return [...quality.subChordTypes][0] as SubChordType;
}

/** The tones of the plain chord, the lowest one first. */
export function tonesFromBass(element: ProgressionElement): ChordInterval[] {
  const tones = [...plainType(element).intervals];
  const { index } = element.inversion;
  return [...tones.slice(index), ...tones.slice(0, index)];
}

/** The MIDI keys of the plain chord in the order that it is strummed in. */
export function plainKeys(element: ProgressionElement, root: MusicNote): number[] {
  return tonesFromBass(element).map(interval => intervalToMidi(interval, root));
}
