import { type CSSProperties, useState } from 'react';
import { GuitarPlayer } from '../../audio/guitar_player';
import { TapBounce, TapBounceController } from '../animation/tap_bounce';
import styles from './interval_formula_box.module.css';

export interface IntervalFormulaBoxProps {
  color: string;
  txt?: string | undefined;
  /** Absent: the colour of text, faded. */
  onColor?: string | undefined;
  /** A caption under the box. */
  label?: string | undefined;
  /** What a tap sounds. Without it the box is silent. */
  midiKeyOnTap?: number | undefined;
  big?: boolean | undefined;
  /** In place of the height that goes with the width. */
  height?: number | undefined;
  bottomPadding?: number | undefined;
}

/** The width in the units of a row, which scales its boxes as a whole. */
export const boxWidth = ({ big }: IntervalFormulaBoxProps) => (big ? 32 : 24);

/** One interval or note of a formula. It bounces when its note is heard. */
export function IntervalFormulaBox({
  controller,
  ...box
}: IntervalFormulaBoxProps & { controller?: TapBounceController }) {
  const { color, txt, onColor, label, midiKeyOnTap, bottomPadding = 0 } = box;
  const [ownController] = useState(() => new TapBounceController());
  const bouncer = controller ?? ownController;

  const width = boxWidth(box);
  const size = { '--width': width, '--height': box.height ?? width, '--bottom': bottomPadding };
  const content = (
    <div className={styles.box} style={size as CSSProperties}>
      <span
        className={txt && txt.length > 2 ? `${styles.face} ${styles.long}` : styles.face}
        style={{ backgroundColor: color, color: onColor }}
        lang="en"
      >
        {txt}
      </span>
      {label && (
        <span className={styles.boxLabel}>
          <span data-fits>{label}</span>
        </span>
      )}
    </div>
  );
  if (midiKeyOnTap === undefined) return content;
  const play = () =>
    GuitarPlayer.instance.addNote({ midiKey: midiKeyOnTap, callback: () => bouncer.triggerBounce() });
  return (
    <TapBounce onTap={play} controller={bouncer}>
      {content}
    </TapBounce>
  );
}
