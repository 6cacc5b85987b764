/*
 * Builds a recap for one or more triad types, in which the reader's choice of type and key drives
 * the formulas and the diagram grid together.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { gap } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, type LessonRecap, recap } from '../lesson_content';
import { chordGrid } from './chord_blocks';
import { typeSegments } from './chord_recap';

const { root, first, second } = ChordInversion;

interface Choices {
  type: SubChordType;
  key: MusicNote;
}

/** Recap that shows all inversions of triads, as formulas and as diagrams. */
export const triadRecap = (...types: readonly [SubChordType, ...SubChordType[]]): LessonRecap =>
  recap<Choices>({
    start: { type: types[0], key: MusicNote.a },
    toggles: allToggles,
    // The type segments offer the types given to triadRecap. Its signature demands at least one,
    // which guarantees that the starting choice types[0] exists.
    blocks: ({ type, key }) => [
      chordFormulas([type], { inversions: [root, first, second], rootKey: key, label: '', padding: 8 }),
      typeSegments(type, types, key),
      gap(16),
      chordGrid(type, key, 'triad'),
    ],
  });
