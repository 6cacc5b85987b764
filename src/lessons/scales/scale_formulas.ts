import { type Formulas, formulas, type ScaleFormula, scaleFormula } from '../../blocks/formula_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';

/** A scale as a formula that names its intervals, whatever the learner's hints are. */
export const withIntervals = (
  scale: ScaleFormula['scale'],
  options: Omit<ScaleFormula, 'kind' | 'scale'> = {},
): ScaleFormula => scaleFormula(scale, { hint: DiagramHint.intervals, ...options });

/** Formulas close enough under one another to compare them. */
export const stacked = (...scales: ScaleFormula[]): Formulas =>
  formulas(...scales.map(scale => ({ padding: 8, ...scale })));
