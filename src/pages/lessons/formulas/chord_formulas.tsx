import { type ChordFormulas, chordFormula } from '../../../blocks/formula_blocks';
import { useTexts } from '../../../l10n/use_texts';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import { ChordFormulaView } from './chord_formula';
import { getLength } from './chord_formula_boxes';
import styles from './chord_formulas.module.css';

/** The formulas of several chords and inversions, with boxes of one size. A single one has no caption. */
export function ChordFormulasView({ block }: { block: ChordFormulas }) {
  const { kind: _, types, inversions = [ChordInversion.root], ...options } = block;
  const texts = useTexts();
  const rows = inversions.flatMap(inversion =>
    types.map(type => ({ type, inversion, own: getLength(type.intervals, inversion) })),
  );
  const maxLength = Math.max(7, ...rows.map(row => row.own));
  const usualLabel = (inversion: ChordInversion) => {
    if (inversions.length > 1) return inversion.str(texts);
    return types.length > 1 ? undefined : '';
  };
  return (
    <div className={styles.formulas}>
      {rows.map(({ type, inversion, own }) => (
        <ChordFormulaView
          key={`${inversion.index} ${types.indexOf(type)}`}
          block={chordFormula(type, {
            ...options,
            inversion,
            length: own > 11 ? maxLength : Math.min(11, maxLength),
            label: options.label ?? usualLabel(inversion),
          })}
        />
      ))}
    </div>
  );
}
