import { useStore } from '@nanostores/react';
import { useState } from 'react';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, type SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { ValueNotifier } from '../../utils/value_notifier';
import { ChordFormula } from './chord_formula';
import { getLength } from './chord_formula_boxes';
import styles from './formulas.module.css';
import { NoteSlider } from './note_slider';
import { useFormulaDisplay } from './use_formula_display';

export interface ChordFormulasProps {
  types: readonly SubChordType[];
  inversions?: readonly ChordInversion[] | undefined;
  /** A note, or the key that other parts of the page share. */
  rootKey?: MusicNote | ValueNotifier<MusicNote> | undefined;
  /** Offers a slider for the key while the boxes show notes. */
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
  rootKey = MusicNote.a,
  keySlider = false,
  hints,
  rootHighlight,
  showLabel = types.length > 1 || inversions.length > 1,
  useRootInLabel,
  isArpeggio,
  internalPadding = 12,
}: ChordFormulasProps) {
  const [ownKey] = useState(() => new ValueNotifier(rootKey instanceof MusicNote ? rootKey : MusicNote.a));
  const key = rootKey instanceof MusicNote ? ownKey : rootKey;
  const note = useStore(key);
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
          rootKey={note}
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
          <NoteSlider
            note={note}
            chordType={types.length === 1 ? types[0] : MajorChordType.maj}
            onChanged={note => {
              key.value = note;
            }}
          />
        </div>
      )}
    </div>
  );
}
