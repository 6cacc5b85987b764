import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { DiagramHint } from '../../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import type { MusicNote } from '../../../theory/notes/music_note';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';

/** What every formula may say about itself, in the words of diagrams. */
export interface FormulaProps {
  /** Absent: the shared key. */
  rootKey?: MusicNote | undefined;
  /** Absent: as the learner likes it. */
  hint?: DiagramHint | undefined;
  /** Absent: as the learner likes it. */
  rootHighlight?: DiagramRootHighlight | undefined;
  /** The caption, which may hold inline tags. Absent: the usual one. Empty: none. */
  label?: string | undefined;
  /** Above and below. */
  padding?: number | undefined;
}

/** How a formula is shown. */
export interface FormulaDisplay {
  rootKey: MusicNote;
  hint: DiagramHint;
  rootHighlight: DiagramRootHighlight;
}

/** As the formula says, else in the shared key and as the learner likes it. */
export function useFormulaDisplay(formula: FormulaProps): FormulaDisplay {
  const rootKey = useSharedKey(formula.rootKey);
  const hint = useStore(LocalSettings.diagramHints);
  const rootHighlight = useStore(LocalSettings.diagramRootHighlight);
  return {
    rootKey,
    hint: formula.hint ?? hint,
    rootHighlight: formula.rootHighlight ?? rootHighlight,
  };
}
