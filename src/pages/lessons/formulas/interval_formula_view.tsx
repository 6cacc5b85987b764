import type { IntervalFormula } from '../../../blocks/formula_blocks';
import { useTranslate } from '../blocks/use_translate';
import { useFormulaDisplay } from './formula_display';
import { intervalFormulaBoxes, showsAllIntervals } from './interval_formula_boxes';
import { IntervalFormulaRow } from './interval_formula_row';

/** Formula of an interval: a row with a box for each semitone. */
export function IntervalFormulaView({ block }: { block: IntervalFormula }) {
  const { semitoneRange = 12, basicView, label, padding = 8 } = block;
  return (
    <IntervalFormulaRow
      boxes={intervalFormulaBoxes(block, useFormulaDisplay(block))}
      compound={semitoneRange >= 13}
      basicView={basicView}
      verticalPadding={padding}
      playAsChord={!showsAllIntervals(block)}
      label={useTranslate()(label)}
    />
  );
}
