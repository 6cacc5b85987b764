import type { ChordFormula } from '../../../blocks/formula_blocks';
import { useTexts } from '../../../l10n/use_texts';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { useTranslate } from '../blocks/use_translate';
import { chordCaption } from './captions';
import { chordFormulaBoxes, spelledChord } from './chord_formula_boxes';
import { useFormulaDisplay } from './formula_display';
import { IntervalFormulaRow } from './interval_formula_row';

/** Formula of a chord: a row with a box for each semitone, from the lowest note up. */
export function ChordFormulaView({ block }: { block: ChordFormula }) {
  const { isArpeggio = false, padding = 12 } = block;
  const texts = useTexts();
  const display = useFormulaDisplay(block);
  const chord = spelledChord(block);

  const label = useTranslate()(block.label);
  return (
    <ConstrainedWidget size={ConstraintSize.small} verticalPadding={padding}>
      {/* Short formulas are narrower, so that their boxes have the same size as in long formulas. */}
      <div style={{ inlineSize: `${(100 * Math.min(chord.length + 1, 12)) / 12}%`, marginInline: 'auto' }}>
        <IntervalFormulaRow
          boxes={chordFormulaBoxes(chord, { ...display, rootHint: block.rootHint ?? display.hint })}
          compound
          verticalPadding={0}
          horizontalPadding={0}
          playAsChord={!isArpeggio}
          durationMs={isArpeggio ? 200 : 50}
          label={chordCaption(block, display.rootKey, texts, label)}
        />
      </div>
    </ConstrainedWidget>
  );
}
