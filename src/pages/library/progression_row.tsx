import clsx from 'clsx';
import { type CSSProperties, memo, useMemo } from 'react';
import type {
  ProgressionVoicingsPreferences,
  ReferenceVoicings,
} from '../../library/progression_voicings_preferences';
import type { MusicNote } from '../../theory/notes/music_note';
import type { ChordProgression } from '../../theory/progressions/chord_progression';
import { chordRoots } from './plain_chords';
import { ProgressionChord } from './progression_chord';
import styles from './progression_row.module.css';

export interface ProgressionRowProps {
  rootKey: MusicNote;
  progression: ChordProgression;
  /** Voicings from which the chord diagrams are chosen. Undefined if the page hides the diagrams. */
  referenceVoicings: ReferenceVoicings | undefined;
  voicingsPreferences: ProgressionVoicingsPreferences;
  colour: 'primary' | 'secondary';
  /** Number of bars in the longest variant of the progression. All variants are drawn with this width. */
  bars: number;
}

/** Draws a chord progression from left to right, and wraps it into several lines if necessary. */
export const ProgressionRow = memo(function ProgressionRow({
  rootKey,
  progression,
  referenceVoicings,
  voicingsPreferences,
  colour,
  bars,
}: ProgressionRowProps) {
  const roots = useMemo(() => chordRoots(progression, rootKey), [progression, rootKey]);
  const voicings = useMemo(
    () => referenceVoicings && voicingsPreferences.generateVoicings(progression, referenceVoicings, roots),
    [progression, roots, referenceVoicings, voicingsPreferences],
  );
  return (
    <div dir="ltr" className={clsx(styles.row, styles[colour])} style={{ '--bars': bars } as CSSProperties}>
      {progression.elements.map((element, index) => (
        <ProgressionChord
          key={index}
          element={element}
          root={roots[index] as MusicNote}
          voicing={voicings?.[index]}
        />
      ))}
    </div>
  );
});
