import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { FormulaOptions } from '../../../blocks/formula_blocks';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';

/** How a formula is shown. */
export type FormulaDisplay = Required<Pick<FormulaOptions, 'rootKey' | 'hint' | 'rootHighlight'>>;

/** As the formula says, else in the shared key and as the learner likes it. */
export function useFormulaDisplay(formula: Partial<FormulaDisplay>): FormulaDisplay {
  const rootKey = useSharedKey(formula.rootKey);
  const hint = useStore(LocalSettings.diagramHints);
  const rootHighlight = useStore(LocalSettings.diagramRootHighlight);
  return {
    rootKey,
    hint: formula.hint ?? hint,
    rootHighlight: formula.rootHighlight ?? rootHighlight,
  };
}
