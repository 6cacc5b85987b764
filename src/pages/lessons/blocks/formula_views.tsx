/** The formulas of a lesson are the formulas that there are, with their labels in the learner's language. */

import type * as blocks from '../../../blocks/formula_blocks';
import { ChordFormula } from '../formulas/chord_formula';
import { ChordFormulas } from '../formulas/chord_formulas';
import { DropChordFormula } from '../formulas/drop_chord_formula';
import { IntervalFormula } from '../formulas/interval_formula';
import { ScaleFormula } from '../formulas/scale_formula';
import { useSay } from './use_say';

export const ScaleFormulaView = ({ block }: { block: blocks.ScaleFormula }) => (
  <ScaleFormula {...block} label={useSay()(block.label)} />
);

export const IntervalFormulaView = ({ block }: { block: blocks.IntervalFormula }) => (
  <IntervalFormula {...block} label={useSay()(block.label)} />
);

export const ChordFormulaView = ({ block }: { block: blocks.ChordFormula }) => (
  <ChordFormula {...block} label={useSay()(block.label)} />
);

export const ChordFormulasView = ({ block }: { block: blocks.ChordFormulas }) => (
  <ChordFormulas {...block} label={useSay()(block.label)} />
);

export const DropFormulaView = ({ block }: { block: blocks.DropFormula }) => (
  <DropChordFormula {...block} label={useSay()(block.label)} />
);
