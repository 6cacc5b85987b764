import clsx from 'clsx';
import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import type { SubScaleType } from '../../theory/scales/scale_type';
import styles from './formulas.module.css';
import { IntervalFormulaRow } from './interval_formula_row';
import { useSharedKey } from './key_scope';
import { type SpelledScale, scaleFormulaBoxes } from './scale_formula_boxes';
import { useFormulaDisplay } from './use_formula_display';

export interface ScaleFormulaProps extends Pick<SpelledScale, 'success' | 'error'> {
  type?: SubScaleType | undefined;
  /** In place of a type: bare intervals, named by the label. */
  intervals?: ReadonlySet<ChordInterval> | undefined;
  /** The degree that the row starts on. */
  startInterval?: ChordInterval | undefined;
  /** Absent: the shared key. */
  rootKey?: MusicNote | undefined;
  /** Absent: as the learner likes it. */
  hints?: DiagramHint | undefined;
  /** Absent: as the learner likes it. */
  rootHighlight?: DiagramRootHighlight | undefined;
  showLabel?: boolean | undefined;
  /** In place of the scale's name. */
  label?: string | undefined;
  padding?: number | undefined;
}

const noIntervals: ReadonlySet<ChordInterval> = new Set();

/** A scale as a row of boxes, one for each semitone of an octave. */
export function ScaleFormula(props: ScaleFormulaProps) {
  const { type, showLabel = true, label, padding = 24 } = props;
  const texts = useTexts();
  const display = useFormulaDisplay(props);
  const rootKey = useSharedKey(props.rootKey);
  const scale = {
    ...props,
    rootKey,
    intervals: type?.intervals ?? props.intervals ?? noIntervals,
    startInterval: props.startInterval ?? ChordInterval.root,
  };
  const name = display.hint === DiagramHint.notes ? type?.title(texts, rootKey) : type?.str(texts);
  return (
    <IntervalFormulaRow
      boxes={scaleFormulaBoxes(scale, display)}
      verticalPadding={padding}
      label={showLabel ? (label ?? name) : undefined}
    />
  );
}

/** The formula of another scale in the same key, from the same degree. */
ScaleFormula.copyWith = (
  formula: ScaleFormulaProps,
  intervals: ReadonlySet<ChordInterval>,
  { hints = formula.hints }: { hints?: DiagramHint } = {},
): ScaleFormulaProps => ({ ...formula, type: undefined, intervals, hints });

/** Scale formulas one under another. */
export const ScaleFormulas = ({ children }: { children: ReactNode }) => (
  <div className={clsx(styles.formulas, styles.scales)}>{children}</div>
);
