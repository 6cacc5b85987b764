/** Draws the blocks of a lesson: `views` has a component for each kind of block. */

import { type ComponentType, memo, useMemo } from 'react';
import type { Block, Box, Live, Shared, SideBySide } from '../../../blocks/block';
import type { Formulas } from '../../../blocks/formula_blocks';
import type { Break } from '../../../blocks/text_blocks';
import { KeyScope, useSharedKey } from '../../../widgets/diagrams/key_scope';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { ChordFormulaView } from '../formulas/chord_formula_view';
import { ChordFormulasView } from '../formulas/chord_formulas_view';
import { DropFormulaView } from '../formulas/drop_formula_view';
import { IntervalFormulaView } from '../formulas/interval_formula_view';
import { ScaleFormulaView } from '../formulas/scale_formula_view';
import styles from './blocks.module.css';
import { useChoices, useNamedKey } from './choices';
import { IconToggleView, KeySliderView, SegmentsView, StringSliderView, SwitchView } from './control_views';
import { DiagramView } from './diagram_view';
import { HandView } from './hand_view';
import { LegendView } from './legend_view';
import { NotesView } from './notes_view';
import { RowView } from './row_view';
import { ArpeggioDronesView, IntervalDroneView, ScaleDroneView } from './sound_views';
import { StepsView } from './steps_view';
import { BulletsView, ParagraphView, SubtitleView, SumsView, TableView } from './text_views';
import { useDisplay } from './use_display';

type Views = { [Kind in Block['kind']]: ComponentType<{ block: Extract<Block, { kind: Kind }> }> };

const views: Views = {
  paragraph: ParagraphView,
  bullets: BulletsView,
  table: TableView,
  sums: SumsView,
  subtitle: SubtitleView,
  break: ({ block }: { block: Break }) => <div style={{ blockSize: block.height }} />,
  diagram: DiagramView,
  row: RowView,
  hand: HandView,
  legend: LegendView,
  scaleFormula: ScaleFormulaView,
  intervalFormula: IntervalFormulaView,
  chordFormula: ChordFormulaView,
  chordFormulas: ChordFormulasView,
  dropFormula: DropFormulaView,
  formulas: FormulasView,
  notes: NotesView,
  steps: StepsView,
  scaleDrone: ScaleDroneView,
  intervalDrone: IntervalDroneView,
  arpeggioDrones: ArpeggioDronesView,
  keySlider: KeySliderView,
  stringSlider: StringSliderView,
  segments: SegmentsView,
  switch: SwitchView,
  iconToggle: IconToggleView,
  box: BoxView,
  sideBySide: SideBySideView,
  live: LiveView,
};

/** Draws all blocks of a chapter or recap. They all use the same name for the selected key, such as D♭ or C♯. */
export const PageBlocks = ({ blocks }: { blocks: readonly Block[] }) => (
  <KeyScope value={useNamedKey(blocks)}>
    <Blocks blocks={blocks} />
  </KeyScope>
);

/** Draws blocks below each other. `memo` avoids drawing all blocks again when the learner changes a setting. */
export const Blocks = memo(({ blocks }: { blocks: readonly Block[] }) =>
  blocks.map((block, index) => {
    const View = views[block.kind] as ComponentType<{ block: Block }>;
    return <View key={`${index} ${block.kind}`} block={block} />;
  }),
);

function FormulasView({ block }: { block: Formulas }) {
  return (
    <div className={styles.formulas}>
      <Blocks blocks={block.formulas} />
    </div>
  );
}

function BoxView({ block }: { block: Box }) {
  const { blocks, size = 'large', width = 1, padding = 0, gap = 0, hidden = false } = block;
  return (
    <ConstrainedWidget size={ConstraintSize[size]} verticalPadding={padding}>
      <div
        className={styles.box}
        style={{
          inlineSize: `${width * 100}%`,
          rowGap: gap,
          ...(hidden && { visibility: 'hidden' }),
        }}
      >
        <Blocks blocks={blocks} />
      </div>
    </ConstrainedWidget>
  );
}

function SideBySideView({ block }: { block: SideBySide }) {
  return (
    <div
      className={block.compact ? styles.compact : styles.sideBySide}
      style={{ columnGap: block.gap }}
      dir={block.forceLTR ? 'ltr' : undefined}
    >
      {block.blocks.map((part, index) => (
        <div key={index} style={{ flexGrow: block.shares?.[index] }}>
          <Blocks blocks={[part]} />
        </div>
      ))}
    </div>
  );
}

function LiveView({ block }: { block: Live }) {
  const choices = useChoices<Shared>();
  const key = useSharedKey();
  const display = useDisplay();
  const blocks = useMemo(() => block.blocks({ ...choices, key }, display), [block, choices, key, display]);
  return <Blocks blocks={blocks} />;
}
