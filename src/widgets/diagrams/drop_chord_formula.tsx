import { useStore } from '@nanostores/react';
import type { ReactElement } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { droppedIntervals } from './dropped_intervals';
import { primaryColours, toneColours } from './formula_colours';
import styles from './formulas.module.css';
import { IntervalFormulaRow } from './interval_formula_row';

export interface DropChordFormulaProps {
  label?: string | undefined;
  /** From the lowest voice up. */
  intervals: ReadonlySet<ChordInterval>;
  /** What each voice sounds. */
  midiKeys: readonly number[];
  /** The intervals that are written in their boxes. */
  shownIntervals: ReadonlySet<ChordInterval>;
  highlightRoot: boolean;
}

/** In which order a voicing stacks the tones of its chord. */
export function DropChordFormula(formula: DropChordFormulaProps) {
  const { label, intervals, midiKeys, shownIntervals, highlightRoot } = formula;
  const boxes = [...intervals].map((interval, voice) => ({
    ...(highlightRoot && interval === ChordInterval.root ? primaryColours : toneColours),
    txt: shownIntervals.has(interval) ? interval.symbol : undefined,
    midiKeyOnTap: midiKeys[voice],
  }));
  return (
    <div className={styles.voices}>
      {label !== undefined && <span className={styles.voicesLabel}>{label}</span>}
      <div className={styles.voicesRow}>
        <IntervalFormulaRow boxes={boxes} verticalPadding={0} playAsChord durationMs={50} />
      </div>
    </div>
  );
}

/** The voicing of each inversion of a chord of four tones. */
DropChordFormula.forType = (
  type: SubChordType,
  drop: 2 | 3,
  { noLabel = false }: { noLabel?: boolean } = {},
): ReactElement[] =>
  ChordInversion.values
    .slice(0, 4)
    .map(inversion => (
      <DroppedInversion key={inversion.memberName} {...{ type, drop, inversion, noLabel }} />
    ));

type DropChordFormulaChanges = Partial<
  Pick<DropChordFormulaProps, 'intervals' | 'midiKeys' | 'shownIntervals'>
>;

/** The formula of a quiz's question or answer: its root always stands out. */
DropChordFormula.copyWith = (
  formula: DropChordFormulaProps,
  changes: DropChordFormulaChanges,
): DropChordFormulaProps => ({ ...formula, ...changes, highlightRoot: true });

interface DroppedInversionProps {
  type: SubChordType;
  drop: 2 | 3;
  inversion: ChordInversion;
  noLabel: boolean;
}

function DroppedInversion({ type, drop, inversion, noLabel }: DroppedInversionProps) {
  const texts = useTexts();
  const highlight = useStore(LocalSettings.diagramRootHighlight);
  const voices = droppedIntervals(type, inversion, drop);
  return (
    <DropChordFormula
      {...voices}
      label={noLabel ? undefined : inversion.str(texts)}
      shownIntervals={voices.intervals}
      highlightRoot={highlight === DiagramRootHighlight.all}
    />
  );
}
