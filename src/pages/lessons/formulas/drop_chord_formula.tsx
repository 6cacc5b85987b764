import { useTexts } from '../../../l10n/use_texts';
import type { ChordInversion } from '../../../theory/chords/chord_inversion';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { droppedIntervals, undroppedIntervals } from '../../../theory/chords/dropped_intervals';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { primaryColours, toneColours } from '../../../widgets/formulas/formula_colours';
import styles from './drop_chord_formula.module.css';
import { type FormulaProps, useFormulaDisplay } from './formula';
import { IntervalFormulaRow } from './interval_formula_row';

interface DropChordFormulaProps extends Pick<FormulaProps, 'rootHighlight' | 'label'> {
  /** A chord of four tones. */
  type: SubChordType;
  inversion: ChordInversion;
  drop: 2 | 3;
  /** Shows the close voicing that the drop voicing is made from. */
  undropped?: boolean | undefined;
  /** The intervals that are written in their boxes. Absent: all. */
  shownIntervals?: ReadonlySet<ChordInterval> | undefined;
}

/** In which order a drop voicing stacks the tones of its chord, from the lowest voice up. */
export function DropChordFormula({
  type,
  inversion,
  drop,
  undropped = false,
  shownIntervals,
  ...formula
}: DropChordFormulaProps) {
  const texts = useTexts();
  const { rootHighlight } = useFormulaDisplay(formula);
  const voicing = undropped ? undroppedIntervals : droppedIntervals;
  const { intervals, midiKeys } = voicing(type, inversion, drop);
  const boxes = [...intervals].map((interval, voice) => ({
    ...(interval === ChordInterval.root && rootHighlight === DiagramRootHighlight.all
      ? primaryColours
      : toneColours),
    txt: !shownIntervals || shownIntervals.has(interval) ? interval.symbol : undefined,
    midiKeyOnTap: midiKeys[voice],
  }));
  const label = formula.label ?? inversion.str(texts);
  return (
    <div className={styles.voicing}>
      {label && <span className={styles.label}>{label}</span>}
      <div className={styles.voices}>
        <IntervalFormulaRow boxes={boxes} verticalPadding={0} playAsChord durationMs={50} />
      </div>
    </div>
  );
}
