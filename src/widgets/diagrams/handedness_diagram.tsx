import { MajorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { readShape } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram } from './diagram';

const openC = readShape('x 3 2 0 1 0');

/** Example of a C major chord, which shows whether diagrams are drawn for the left or the right hand. */
export const HandednessDiagram = () => (
  <Diagram
    rootKey={MusicNote.c}
    notes={openC}
    intervals={MajorChordType.maj.intervals}
    vertical
    hint={DiagramHint.notes}
    hintCondition={DiagramHintCondition.matchInterval}
    rootHighlight={DiagramRootHighlight.all}
    playOnDrag
    interactive
  />
);
