/** Functions that create diagrams and formulas of arpeggios. */

import { AnyChordType } from '../theory/chords/any_chord_type';
import type { SubChordType } from '../theory/chords/chord_type';
import { nestedType } from '../theory/chords/nested_type';
import { DiagramHint } from '../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import { CAGEDPosition, NotesGenerator } from '../theory/neck/notes_generator';
import { MusicNote } from '../theory/notes/music_note';
import type { Box } from './block';
import { keySlider } from './control_blocks';
import { chord, type DiagramBlock, type DiagramOptions } from './diagram_blocks';
import { type ChordFormula, chordFormula } from './formula_blocks';
import { cagedPositions, stringPositions } from './position_blocks';

const { a } = MusicNote;

/** Diagram of an arpeggio, either from frets such as "x 3 2,5 5 x x" or in a CAGED position. */
export const arpeggio = (
  type: SubChordType,
  shape: string | CAGEDPosition,
  options: DiagramOptions & { named?: boolean } = {},
): DiagramBlock => {
  const frets =
    typeof shape === 'string'
      ? shape
      : NotesGenerator.generateCAGED(shape, type.intervals, options.rootKey ?? a);
  return chord(type, frets, { showOpenStrings: false, length: 5, ...options });
};

/** Diagrams of an arpeggio in the five CAGED positions, and a slider for the key. */
export const arpeggioPositions = ({ intervals }: SubChordType, key: MusicNote): Box => {
  const shape = (position: CAGEDPosition) => NotesGenerator.generateCAGED(position, intervals, a);
  const shapes = {
    E: shape(CAGEDPosition.e),
    A: shape(CAGEDPosition.a),
    D: shape(CAGEDPosition.d),
    G: shape(CAGEDPosition.g),
    C: shape(CAGEDPosition.c),
  };
  return cagedPositions(shapes, { intervals, key, below: [keySlider()] });
};

/** Diagrams of one or two octaves of an arpeggio, and a slider for the key. Each diagram starts on another string. */
export const arpeggioOctaves = (type: SubChordType, key: MusicNote, octaves: 1 | 2): Box => {
  const isNarrow = octaves === 1 || type.isExtended;
  const shape = (string: number) =>
    NotesGenerator.generateOctavesArpeggio(string, type.intervals, a, octaves === 1);
  const shapes = { E: shape(0), A: shape(1), ...(isNarrow ? { D: shape(2), G: shape(3) } : {}) };
  return stringPositions(shapes, { type, key, isArpeggio: true, length: isNarrow ? 5 : 7 });
};

/** Formula of an arpeggio, or of the smaller arpeggio that starts on one of its tones: E minor within C major 7. */
export const arpeggioFormula = (type: SubChordType, tone = 0): ChordFormula =>
  chordFormula(type, {
    decompositionIndex: tone,
    hint: DiagramHint.notes,
    rootHighlight: DiagramRootHighlight.all,
    isArpeggio: true,
    useRootInLabel: true,
  });

/** Returns the index of each tone above the root that starts a smaller chord: C E G B → [1], as E G B is E minor. */
export const nestedTones = (type: SubChordType): number[] =>
  [...type.intervals].flatMap((_, tone) => {
    const nested = nestedType(type, tone);
    return nested && !(nested instanceof AnyChordType) ? [tone] : [];
  });
