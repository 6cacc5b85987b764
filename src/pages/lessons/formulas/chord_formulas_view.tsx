import type { ChordFormulas } from '../../../blocks/formula_blocks';
import { formulasOf } from './captions';
import { ChordFormulaView } from './chord_formula_view';
import styles from './chord_formulas_view.module.css';

export const ChordFormulasView = ({ block }: { block: ChordFormulas }) => (
  <div className={styles.formulas}>
    {formulasOf(block).map((formula, index) => (
      <ChordFormulaView key={index} block={formula} />
    ))}
  </div>
);
