import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { FormulaOptions } from '../../../blocks/formula_blocks';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';

/** Display settings of a formula: key, hint and whether the root is highlighted. */
export type FormulaDisplay = Required<Pick<FormulaOptions, 'rootKey' | 'hint' | 'rootHighlight'>>;

/** Returns the formula's own display settings. For missing ones, uses the shared key and the learner's settings. */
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
