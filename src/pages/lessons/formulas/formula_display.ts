import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { FormulaOptions } from '../../../blocks/formula_blocks';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';

/** Display settings of a formula: the musical key, the text in the boxes, and whether the root is highlighted. */
export type FormulaDisplay = Required<Pick<FormulaOptions, 'rootKey' | 'hint' | 'rootHighlight'>>;

/** Returns the display settings of a formula. Defaults: the selected musical key and the learner's settings. */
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
