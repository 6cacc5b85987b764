import { type NoteBox, type NoteBoxes, notes } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';

/** Names of the strings from low to high. The high E string is written as a lowercase "e". */
export const openStringNames = ['E', 'A', 'D', 'G', 'B', 'e'];

export const openStringKeys = openStringNames.map((_, string) => stringFretToMidi(string, 0));

interface TuningOptions {
  /** Names of the strings. Default: E, A, D, G, B, e. */
  names?: readonly string[];
  /** True to show the number of each string below its name. */
  numbered?: boolean;
  padding?: number;
  /** Strings to highlight. The name "E" highlights both E strings. */
  marked?: { name: string; look: NonNullable<NoteBox['look']> };
}

/** Row of six boxes that play the open strings. The low E string is on the left in every language. */
export const tuning = ({
  names = openStringNames,
  numbered = false,
  padding = 24,
  marked,
}: TuningOptions = {}): NoteBoxes =>
  notes(
    names.map((name, string) => ({
      text: name,
      midiKey: openStringKeys[string] as number,
      look: marked && name.toUpperCase() === marked.name ? marked.look : 'tone',
      ...(numbered && { label: texts => texts.ith(6 - string) }),
    })),
    { big: true, spacing: 8, padding, forceLTR: true },
  );
