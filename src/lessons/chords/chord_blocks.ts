/** Diagrams of chords for lessons. */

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

/** Diagram of a chord beside a picture of a hand that plays the chord. */
export const heldChord = (
  picture: string,
  type: SubChordType,
  frets: string,
  options: DiagramOptions = {},
): DiagramAndHand => hand(picture, diagram(frets, type.intervals, { length: 6, ...options }));

/** Diagram of a chord in a fixed key, which the lesson's key slider doesn't change. */
export const exampleChord = (
  rootKey: MusicNote,
  type: SubChordType,
  frets: string,
  options: DiagramOptions = {},
): DiagramBlock => chord(type, frets, { rootKey, named: true, fretNumbers: false, ...options });

/** Text and diagrams of a chord progression. The chords go from left to right, even in right-to-left languages. */
export const progression = (text: Text, ...chords: DiagramBlock[]): readonly Block[] => [
  p(text),
  row(chords, { forceLTR: true }),
];

/** Diagrams of a chord in its CAGED positions, with a slider for the key. */
export const chordPositions = (type: SubChordType, key: MusicNote, inversion?: ChordInversion): Box =>
  cagedPositions(cagedVoicings(type, inversion), {
    intervals: type.intervals,
    key,
    isChord: true,
    below: [keySlider({ type })],
  });

/** Vertical diagrams of all inversions of a chord on all strings, with a slider for the key. */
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
          // The first diagram needs more width for its fret numbers.
          { shares: [7, ...shapes.slice(1).map(() => 6)] },
        ),
      ),
    ),
    keySlider({ type }),
  );
