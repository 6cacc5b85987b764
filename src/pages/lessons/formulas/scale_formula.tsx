import { useTexts } from '../../../l10n/use_texts';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import type { SubScaleType } from '../../../theory/scales/scale_type';
import { type FormulaProps, useFormulaDisplay } from './formula';
import { IntervalFormulaRow } from './interval_formula_row';
import { type SpelledScale, scaleFormulaBoxes } from './scale_formula_boxes';

interface ScaleFormulaProps extends FormulaProps, Pick<SpelledScale, 'success' | 'error'> {
  /** A scale, or bare intervals. */
  scale: SubScaleType | ReadonlySet<ChordInterval>;
  /** The degree that the row starts on. */
  startInterval?: ChordInterval | undefined;
}

/** A scale as a row of boxes, one for each semitone of an octave. */
export function ScaleFormula({ scale, startInterval = ChordInterval.root, ...formula }: ScaleFormulaProps) {
  const texts = useTexts();
  const display = useFormulaDisplay(formula);
  const type = 'intervals' in scale ? scale : undefined;
  const intervals = 'intervals' in scale ? scale.intervals : scale;
  const name = display.hint === DiagramHint.notes ? type?.title(texts, display.rootKey) : type?.str(texts);
  return (
    <IntervalFormulaRow
      boxes={scaleFormulaBoxes({ ...formula, intervals, startInterval }, display)}
      verticalPadding={formula.padding ?? 24}
      label={formula.label ?? name}
    />
  );
}
