import { type FormulaProps, useFormulaDisplay } from './formula';
import { intervalFormulaBoxes, isPlainRoot, type SpelledInterval } from './interval_formula_boxes';
import { IntervalFormulaRow } from './interval_formula_row';

type IntervalFormulaProps = FormulaProps & SpelledInterval;

/** An interval as a row of boxes from the root to the octave. The root as interval shows the key's semitones. */
export function IntervalFormula(formula: IntervalFormulaProps) {
  const { semitoneRange = 12, basicView, label, padding = 8 } = formula;
  return (
    <IntervalFormulaRow
      boxes={intervalFormulaBoxes(formula, useFormulaDisplay(formula))}
      compound={semitoneRange >= 13}
      basicView={basicView}
      verticalPadding={padding}
      playAsChord={!isPlainRoot(formula)}
      label={label}
    />
  );
}
