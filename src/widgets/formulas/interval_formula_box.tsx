import { type CSSProperties, useState } from 'react';
import { GuitarPlayer } from '../../audio/guitar_player';
import { TapBounce, TapBounceController } from '../animation/tap_bounce';
import styles from './interval_formula_box.module.css';

export interface IntervalFormulaBoxProps {
  color: string;
  txt?: string | undefined;
  /** True for a highlighted root. */
  isRoot?: boolean | undefined;
  /** True for a correct answer in a quiz, false for a wrong answer. */
  verdict?: boolean | undefined;
  /** Name of the box for screen readers. Default: its text. */
  name?: string | undefined;
  /** True if the Tab key and screen readers skip the box, because its note isn't part of the formula or answer. */
  skipped?: boolean | undefined;
  /** Colour of the text in the box. Default: a pale version of the page's text colour. */
  onColor?: string | undefined;
  /** Caption below this box of the formula. */
  label?: string | undefined;
  /** MIDI key of the note that a tap plays. If undefined, taps do nothing. */
  midiKeyOnTap?: number | undefined;
  big?: boolean | undefined;
  /** Height of the box for a note or interval. By default, the box is a square. */
  height?: number | undefined;
  bottomPadding?: number | undefined;
}

/** Returns the width of a formula's box in pixels, before the formula is scaled to the available width. */
export const boxWidth = ({ big }: IntervalFormulaBoxProps) => (big ? 32 : 24);

/** Box for one interval or note in the formula of a chord or scale. The box bounces when its note is played. */
export function IntervalFormulaBox({
  controller,
  ...box
}: IntervalFormulaBoxProps & { controller?: TapBounceController }) {
  const { color, txt, name, skipped, onColor, label, midiKeyOnTap, bottomPadding = 0 } = box;
  const [ownController] = useState(() => new TapBounceController());
  const bouncer = controller ?? ownController;

  const width = boxWidth(box);
  const size = { '--width': width, '--height': box.height ?? width, '--bottom': bottomPadding };
  const content = (
    <div className={styles.box} style={size as CSSProperties} aria-hidden={skipped || undefined}>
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
    <TapBounce onTap={play} controller={bouncer} label={name} touchOnly={skipped}>
      {content}
    </TapBounce>
  );
}
