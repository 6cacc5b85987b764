import type { DropFormula } from '../../../blocks/formula_blocks';
import { useTexts } from '../../../l10n/use_texts';
import { droppedIntervals, undroppedIntervals } from '../../../theory/chords/dropped_intervals';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { primaryColours, toneColours } from '../../../widgets/formulas/formula_colours';
import { useTranslate } from '../blocks/use_translate';
import styles from './drop_formula_view.module.css';
import { useFormulaDisplay } from './formula_display';
import { IntervalFormulaRow } from './interval_formula_row';

/** Formula of a drop voicing: its notes in order, from the lowest to the highest. */
export function DropFormulaView({ block }: { block: DropFormula }) {
  const { type, inversion, drop, undropped, shownIntervals } = block;
  const texts = useTexts();
  const { rootHighlight } = useFormulaDisplay(block);
  const voicing = undropped ? undroppedIntervals : droppedIntervals;
  const { intervals, midiKeys } = voicing(type, inversion, drop);
  const boxes = [...intervals].map((interval, voice) => ({
    ...(interval === ChordInterval.root && rootHighlight === DiagramRootHighlight.all
      ? primaryColours
      : toneColours),
    ...(!shownIntervals || shownIntervals.has(interval) ? { txt: interval.symbol } : { name: '?' }),
    midiKeyOnTap: midiKeys[voice],
  }));
  const label = useTranslate()(block.label) ?? inversion.str(texts);
  return (
    <div className={styles.voicing}>
      {label && <span className={styles.label}>{label}</span>}
      <div className={styles.voices}>
        <IntervalFormulaRow boxes={boxes} verticalPadding={0} playAsChord durationMs={50} />
      </div>
    </div>
  );
}
