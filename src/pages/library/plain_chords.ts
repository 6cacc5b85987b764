/** The chords of a progression in a key: how they are called and how they sound without a voicing. */

import type { SubChordType } from '../../theory/chords/chord_type';
import { intervalToMidi } from '../../theory/neck/midi_keys';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import type { ChordProgression } from '../../theory/progressions/chord_progression';
import type { ProgressionElement } from '../../theory/progressions/progression_element';

/** The roots of all chords. A lowered degree is a flat, and so is F's fourth; keys that are sharps have only sharps. */
export function chordRoots({ elements }: ChordProgression, key: MusicNote): MusicNote[] {
  return elements.map(({ function: degree }) => {
    const isFlat = key === MusicNote.f || degree.numeral.startsWith('♭');
    return degree.note(key, isFlat && !key.flat);
  });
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

/** The MIDI keys of the plain chord in the order that it is strummed in. Tones below the bass sound an octave higher. */
export function plainKeys(element: ProgressionElement, root: MusicNote): number[] {
  const keys = tonesFromBass(element).map(interval => intervalToMidi(interval, root));
  const bass = keys[0] as number;
  return keys.map(key => (key < bass ? key + 12 : key));
}
