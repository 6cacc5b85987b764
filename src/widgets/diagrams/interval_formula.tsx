import type { ReactNode } from 'react';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import styles from './formulas.module.css';
import { intervalFormulaBoxes, isPlainRoot, type SpelledInterval } from './interval_formula_boxes';
import { IntervalFormulaRow } from './interval_formula_row';
import { useSharedKey } from './key_scope';
import { useFormulaDisplay } from './use_formula_display';

export interface IntervalFormulaProps extends Omit<SpelledInterval, 'rootKey'> {
  /** Absent: the shared key. */
  rootKey?: MusicNote | undefined;
  /** Absent: as the learner likes it. */
  hints?: DiagramHint | undefined;
  /** Absent: as the learner likes it. */
  rootHighlight?: DiagramRootHighlight | undefined;
  /** Above and below. */
  padding?: number | undefined;
}

/** An interval as a row of boxes from the root to the octave. The root as interval shows the key's semitones. */
export function IntervalFormula(props: IntervalFormulaProps) {
  const formula = { ...props, rootKey: useSharedKey(props.rootKey) };
  const { semitoneRange = 12, basicView, padding = 8 } = formula;
  return (
    <IntervalFormulaRow
      boxes={intervalFormulaBoxes(formula, useFormulaDisplay(formula))}
      compound={semitoneRange >= 13}
      basicView={basicView}
      verticalPadding={padding}
      playAsChord={!isPlainRoot(formula)}
    />
  );
}

/** The formula of another interval or another answer, with intervals in its boxes. */
IntervalFormula.copyWith = (
  formula: IntervalFormulaProps,
  { interval = formula.interval, correct = formula.correct }: { interval?: ChordInterval; correct?: boolean },
): IntervalFormulaProps => ({ ...formula, interval, correct, hints: DiagramHint.intervals, padding: 8 });

/** Formulas one under another. */
export const IntervalFormulas = ({ children }: { children: ReactNode }) => (
  <div className={styles.formulas}>{children}</div>
);
