import type { IntervalFormula } from '../../../blocks/formula_blocks';
import { useSay } from '../blocks/use_say';
import { useFormulaDisplay } from './formula_display';
import { intervalFormulaBoxes, isPlainRoot } from './interval_formula_boxes';
import { IntervalFormulaRow } from './interval_formula_row';

/** An interval as a row of boxes from the root to the octave. The root as interval shows the key's semitones. */
export function IntervalFormulaView({ block }: { block: IntervalFormula }) {
  const { semitoneRange = 12, basicView, label, padding = 8 } = block;
  return (
    <IntervalFormulaRow
      boxes={intervalFormulaBoxes(block, useFormulaDisplay(block))}
      compound={semitoneRange >= 13}
      basicView={basicView}
      verticalPadding={padding}
      playAsChord={!isPlainRoot(block)}
      label={useSay()(label)}
    />
  );
}
