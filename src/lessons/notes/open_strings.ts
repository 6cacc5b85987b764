import { type NoteBox, type NoteBoxes, notes } from '../../blocks/note_blocks';
import { stringFretToMidi } from '../../theory/neck/midi_keys';

/** As players write them: the small letter tells the high E string from the low one. */
export const openStringNames = ['E', 'A', 'D', 'G', 'B', 'e'];

export const openStringKeys = openStringNames.map((_, string) => stringFretToMidi(string, 0));

interface TuningOptions {
  /** In place of the usual names. */
  names?: readonly string[];
  /** Writes the number of each string below it. */
  numbered?: boolean;
  padding?: number;
  /** How the strings look that are tuned to the note with this name. */
  marked?: { name: string; look: NonNullable<NoteBox['look']> };
}

/** The open strings to tap and swipe over, from left to right in every language. */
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
