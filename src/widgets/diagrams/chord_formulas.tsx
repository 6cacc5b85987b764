import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, type SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { MusicNote } from '../../theory/notes/music_note';
import { ChordFormula } from './chord_formula';
import { getLength } from './chord_formula_boxes';
import styles from './formulas.module.css';
import { NoteSlider } from './note_slider';
import { useFormulaDisplay } from './use_formula_display';

export interface ChordFormulasProps {
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[] | undefined;
  /** Absent: the shared key. */
  rootKey?: MusicNote | undefined;
  /** Offers a slider for the shared key while the boxes show notes. */
  keySlider?: boolean | undefined;
  /** Absent: as the learner likes it. */
  hints?: DiagramHint | undefined;
  /** Absent: as the learner likes it. */
  rootHighlight?: DiagramRootHighlight | undefined;
  /** Absent: captions are there when there is more than one formula. */
  showLabel?: boolean | undefined;
  useRootInLabel?: boolean | undefined;
  isArpeggio?: boolean | undefined;
  internalPadding?: number | undefined;
}

/** The formulas of several chords and inversions, with boxes of one size. */
export function ChordFormulas({
  types,
  inversions = [ChordInversion.root],
  rootKey,
  keySlider = false,
  hints,
  rootHighlight,
  showLabel = types.length > 1 || inversions.length > 1,
  useRootInLabel,
  isArpeggio,
  internalPadding = 12,
}: ChordFormulasProps) {
  const { hint } = useFormulaDisplay({ hints });

  const rows = inversions.flatMap(inversion =>
    types.map(type => ({ type, inversion, own: getLength(type.intervals, inversion) })),
  );
  const maxLength = Math.max(7, ...rows.map(row => row.own));
  return (
    <div className={styles.formulas}>
      {rows.map(({ type, inversion, own }) => (
        <ChordFormula
          key={`${inversion.index} ${types.indexOf(type)}`}
          type={type}
          inversion={inversion}
          rootKey={rootKey}
          hints={hints}
          rootHighlight={rootHighlight}
          showLabel={showLabel}
          useInversionForName={inversions.length > 1}
          useRootInLabel={useRootInLabel}
          isArpeggio={isArpeggio}
          length={own > 11 ? maxLength : Math.min(11, maxLength)}
          padding={internalPadding}
        />
      ))}
      {keySlider && hint === DiagramHint.notes && (
        <div className={styles.slider}>
          <NoteSlider type={types.length === 1 ? types[0] : MajorChordType.maj} />
        </div>
      )}
    </div>
  );
}
