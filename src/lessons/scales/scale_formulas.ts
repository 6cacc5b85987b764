import { type Formulas, formulas, type ScaleFormula, scaleFormula } from '../../blocks/formula_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';

/** Formula of a scale with interval names, even if the learner has set diagrams to show note names. */
export const withIntervals = (
  scale: ScaleFormula['scale'],
  options: Omit<ScaleFormula, 'kind' | 'scale'> = {},
): ScaleFormula => scaleFormula(scale, { hint: DiagramHint.intervals, ...options });

/** Formulas one below the other with little space between them, so that learners can compare them. */
export const stacked = (...scales: ScaleFormula[]): Formulas =>
  formulas(...scales.map(scale => ({ padding: 8, ...scale })));
