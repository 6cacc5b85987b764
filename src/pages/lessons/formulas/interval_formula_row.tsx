import { type CSSProperties, useRef } from 'react';
import { DragBounce } from '../../../widgets/animation/drag_bounce';
import type { TapBounceController } from '../../../widgets/animation/tap_bounce';
import {
  boxWidth,
  IntervalFormulaBox,
  type IntervalFormulaBoxProps,
} from '../../../widgets/formulas/interval_formula_box';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { useFit } from '../../../widgets/layout/use_fit';
import { StyledText } from '../../../widgets/text/styled_text';
import { breakLines } from './break_lines';
import styles from './interval_formula_row.module.css';
import { useNoteRow } from './use_note_row';

interface IntervalFormulaRowProps {
  /** In reading order. */
  boxes: readonly IntervalFormulaBoxProps[];
  /** Whether the row spans more than an octave: then a line holds one without its closing octave. */
  compound?: boolean | undefined;
  /** Whether the row holds natural degrees alone, eight to the octave. */
  basicView?: boolean | undefined;
  spacing?: number | undefined;
  verticalPadding?: number | undefined;
  horizontalPadding?: number | undefined;
  /** Whether a swipe strums the notes instead of playing them one after another. */
  playAsChord?: boolean | undefined;
  /** Between the notes. */
  durationMs?: number | undefined;
  /** A caption under the row, which may hold inline tags. */
  label?: string | undefined;
  /** Keeps the order from left to right in every language. */
  forceLTR?: boolean | undefined;
}

const BOX = 24;
const GAP = 4;

/** Boxes in lines that fill the width. A swipe along the reading direction plays them in order, one against it backwards. */
export function IntervalFormulaRow({
  boxes,
  compound = false,
  basicView = false,
  spacing = GAP,
  verticalPadding = 8,
  horizontalPadding = 8,
  playAsChord = false,
  durationMs = 200,
  label,
  forceLTR = false,
}: IntervalFormulaRowProps) {
  const row = useRef<HTMLDivElement>(null);
  useFit(row);
  const { controllers, play, silent } = useNoteRow(
    boxes.map(({ midiKeyOnTap }) => midiKeyOnTap),
    { forceLTR, playAsChord, durationMs },
  );
  const perLine = (basicView ? 7 : 12) + (compound ? 0 : 1);
  const lines = breakLines(boxes.map(boxWidth), spacing, perLine * BOX + (perLine - 1) * GAP);
  const lineWidths = lines.map(line =>
    line.reduce(
      (width, index) => width + spacing + boxWidth(boxes[index] as IntervalFormulaBoxProps),
      -spacing,
    ),
  );

  const run = (
    <div
      className={styles.run}
      style={{ '--run-width': Math.max(...lineWidths) + 2 * GAP, '--spacing': spacing } as CSSProperties}
      dir={forceLTR ? 'ltr' : undefined}
    >
      {lines.map(line => (
        <div key={line[0]} className={styles.line}>
          {line.map(index => (
            <IntervalFormulaBox
              key={index}
              {...(boxes[index] as IntervalFormulaBoxProps)}
              controller={controllers[index] as TapBounceController}
            />
          ))}
        </div>
      ))}
    </div>
  );
  return (
    <ConstrainedWidget
      size={ConstraintSize.small}
      horizontalPadding={horizontalPadding}
      verticalPadding={verticalPadding}
    >
      <div ref={row} className={styles.row}>
        {silent ? run : <DragBounce onDrag={play}>{run}</DragBounce>}
        {label && (
          <p className={styles.label}>
            <StyledText>{label}</StyledText>
          </p>
        )}
      </div>
    </ConstrainedWidget>
  );
}
