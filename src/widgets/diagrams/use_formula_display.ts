import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';

export interface FormulaDisplay {
  hint: DiagramHint;
  highlight: DiagramRootHighlight;
}

/** How a formula is shown: as its caller says, else as the learner likes it. */
export function useFormulaDisplay(wishes: {
  hints?: DiagramHint | undefined;
  rootHighlight?: DiagramRootHighlight | undefined;
}): FormulaDisplay {
  const hint = useStore(LocalSettings.diagramHints);
  const highlight = useStore(LocalSettings.diagramRootHighlight);
  return { hint: wishes.hints ?? hint, highlight: wishes.rootHighlight ?? highlight };
}
