/** How chord lessons show a chord on the neck: in its CAGED shapes, or in all inversions on all strings at once. */

import { type Block, type Box, box, sideBySide } from '../../blocks/block';
import { keySlider } from '../../blocks/control_blocks';
import {
  chord,
  type DiagramAndHand,
  type DiagramBlock,
  type DiagramOptions,
  diagram,
  hand,
  row,
} from '../../blocks/diagram_blocks';
import { cagedPositions } from '../../blocks/position_blocks';
import { p, type Text } from '../../blocks/text_blocks';
import type { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { cagedVoicings } from '../../theory/chords/taught_voicings';
import type { MusicNote } from '../../theory/notes/music_note';
import { type GridKind, voicingGrid } from './voicing_grid';

/** A chord and the hand that holds it. */
export const heldChord = (
  picture: string,
  type: SubChordType,
  frets: string,
  options: DiagramOptions = {},
): DiagramAndHand => hand(picture, diagram(frets, type.intervals, { length: 6, ...options }));

/** A chord in a key of its own, whatever key the lesson shares: D, major ninth, x 5 4 6 5 x. */
export const example = (
  rootKey: MusicNote,
  type: SubChordType,
  frets: string,
  options: DiagramOptions = {},
): DiagramBlock => chord(type, frets, { rootKey, named: true, fretNumbers: false, ...options });

/** What is told of some chords, and the chords as they are played: from left to right in every language. */
export const progression = (text: Text, ...chords: DiagramBlock[]): readonly Block[] => [
  p(text),
  row(chords, { forceLTR: true }),
];

/** The CAGED shapes of a chord, with a slider for the key. */
export const chordPositions = (type: SubChordType, key: MusicNote, inversion?: ChordInversion): Box =>
  cagedPositions(cagedVoicings(type, inversion), {
    intervals: type.intervals,
    key,
    isChord: true,
    below: [keySlider({ type })],
  });

/** Every inversion on every set of strings, with a slider for the key. The neck stands upright however the learner likes it. */
export const chordGrid = (type: SubChordType, key: MusicNote, kind: GridKind): Box =>
  box(
    { padding: 24, gap: 16 },
    ...voicingGrid(type, key, kind).map(({ startFret, length, shapes }) =>
      box(
        { width: kind === 'drop3' ? 0.66 : 1 },
        sideBySide(
          shapes.map((frets, index) =>
            diagram(frets, type.intervals, {
              rootKey: key,
              startFret,
              length,
              vertical: true,
              ...(index === 0 ? { fretNumbers: true } : {}),
            }),
          ),
          // The first has its fret numbers beside it.
          { shares: [7, ...shapes.slice(1).map(() => 6)] },
        ),
      ),
    ),
    keySlider({ type }),
  );
