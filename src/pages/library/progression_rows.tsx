import { type CSSProperties, memo, useMemo } from 'react';
import type { MusicNote } from '../../enums/music_note';
import { ProgressionElementDuration } from '../../enums/progression_element_duration';
import type { ChordProgression } from '../../types/chord_progression';
import type {
  ProgressionVoicingsPreferences,
  ReferenceVoicings,
} from '../../types/progression_voicings_preferences';
import { ProgressionChord } from './progression_chord';
import { chordRoots } from './progression_chords';
import styles from './progression_rows.module.css';

export interface ProgressionVoicings {
  readonly rootKey: MusicNote;
  /** Absent: the chords have no diagrams. */
  readonly referenceVoicings: ReferenceVoicings | undefined;
  readonly voicingsPreferences: ProgressionVoicingsPreferences;
}

interface ProgressionRowsProps extends ProgressionVoicings {
  progressions: ReadonlySet<ChordProgression>;
}

/** The progressions that go by one name, one under the other, in two colours by turns. */
export function ProgressionRows({ progressions, ...voicings }: ProgressionRowsProps) {
  const bars = Math.max(...Array.from(progressions, countBars));
  return (
    <div dir="ltr" className={styles.rows} style={{ '--bars': bars } as CSSProperties}>
      {Array.from(progressions, progression => (
        <ProgressionRow key={progression.runNumber} progression={progression} {...voicings} />
      ))}
    </div>
  );
}

function countBars({ elements }: ChordProgression): number {
  return elements.filter(({ duration }) => duration !== ProgressionElementDuration.secondHalf).length;
}

interface ProgressionRowProps extends ProgressionVoicings {
  progression: ChordProgression;
}

/** A progression, bar after bar from left to right, on as many lines as it needs. */
const ProgressionRow = memo(function ProgressionRow({
  progression,
  rootKey,
  referenceVoicings,
  voicingsPreferences,
}: ProgressionRowProps) {
  const chords = useMemo(() => {
    const roots = chordRoots(progression, rootKey);
    const voicings =
      referenceVoicings && voicingsPreferences.generateVoicings(progression, referenceVoicings, roots);
    return roots.map((root, index) => ({ root, voicing: voicings?.[index] }));
  }, [progression, rootKey, referenceVoicings, voicingsPreferences]);
  return (
    <div className={styles.row}>
      {progression.elements.map((element, index) => (
        <ProgressionChord key={index} element={element} {...(chords[index] as (typeof chords)[number])} />
      ))}
    </div>
  );
});
