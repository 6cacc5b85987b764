import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type {
  ChordFormulas,
  DropFormula,
  IntervalFormula,
  ScaleFormula,
} from '../../../lessons/blocks/formula_blocks';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../../theory/notes/music_note';
import { SubScaleType } from '../../../theory/scales/scale_type';
import { ChordFormulas as ChordFormulasWidget } from '../../../widgets/diagrams/chord_formulas';
import { DropChordFormula } from '../../../widgets/diagrams/drop_chord_formula';
import { droppedIntervals } from '../../../widgets/diagrams/dropped_intervals';
import { IntervalFormula as IntervalFormulaWidget } from '../../../widgets/diagrams/interval_formula';
import { ScaleFormula as ScaleFormulaWidget } from '../../../widgets/diagrams/scale_formula';
import { useSay } from './use_say';

export function ScaleFormulaView({ block }: { block: ScaleFormula }) {
  const { scale, hint, label } = block;
  const name = useSay()(label);
  return (
    <ScaleFormulaWidget
      {...block}
      type={scale instanceof SubScaleType ? scale : undefined}
      intervals={scale instanceof SubScaleType ? undefined : scale}
      hints={hint}
      label={name}
      showLabel={name !== ''}
    />
  );
}

export function IntervalFormulaView({ block }: { block: IntervalFormula }) {
  return <IntervalFormulaWidget {...block} rootKey={block.rootKey ?? MusicNote.a} hints={block.hint} />;
}

export function ChordFormulasView({ block }: { block: ChordFormulas }) {
  const name = useSay()(block.label);
  return <ChordFormulasWidget {...block} hints={block.hint} showLabel={name === '' ? false : undefined} />;
}

export function DropFormulaView({ block: { type, inversion, drop, label } }: { block: DropFormula }) {
  const voices = droppedIntervals(type, inversion, drop);
  const highlight = useStore(LocalSettings.diagramRootHighlight);
  return (
    <DropChordFormula
      {...voices}
      label={useSay()(label)}
      shownIntervals={voices.intervals}
      highlightRoot={highlight === DiagramRootHighlight.all}
    />
  );
}
