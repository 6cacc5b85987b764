import { useTexts } from '../../../l10n/use_texts';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { ChordFormula, type ChordFormulaProps } from './chord_formula';
import { getLength } from './chord_formula_boxes';
import styles from './chord_formulas.module.css';

interface ChordFormulasProps extends Omit<ChordFormulaProps, 'type' | 'inversion' | 'length'> {
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[] | undefined;
}

/** The formulas of several chords and inversions, with boxes of one size. A single one has no caption. */
export function ChordFormulas({ types, inversions = [ChordInversion.root], ...formula }: ChordFormulasProps) {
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
        <ChordFormula
          key={`${inversion.index} ${types.indexOf(type)}`}
          {...formula}
          type={type}
          inversion={inversion}
          length={own > 11 ? maxLength : Math.min(11, maxLength)}
          label={formula.label ?? usualLabel(inversion)}
        />
      ))}
    </div>
  );
}
