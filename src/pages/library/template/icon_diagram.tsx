import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import type { FretLists } from '../../../theory/neck/frets';
import type { MusicNote } from '../../../theory/notes/music_note';
import { Diagram } from '../../../widgets/diagrams/diagram';

interface IconDiagramProps {
  notes: FretLists;
  rootKey: MusicNote;
  highlightRoot: boolean;
}

const noIntervals = new Set<never>();

/** Small fretboard diagram used as the icon of a library page. */
export const IconDiagram = ({ notes, rootKey, highlightRoot }: IconDiagramProps) => (
  <Diagram
    rootKey={rootKey}
    notes={notes}
    intervals={noIntervals}
    length={5}
    vertical
    rootHighlight={highlightRoot ? DiagramRootHighlight.all : DiagramRootHighlight.none}
    hint={DiagramHint.none}
    hintCondition={DiagramHintCondition.matchInterval}
    playOnDrag
  />
);
