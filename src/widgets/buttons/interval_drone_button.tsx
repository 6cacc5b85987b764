import { GuitarPlayer } from '../../audio/guitar_player';
import { useTexts } from '../../l10n/use_texts';
import { intervalNotes } from '../../theory/neck/drone_notes';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import { DroneButton } from './drone_button';

interface IntervalDroneButtonProps {
  interval: ChordInterval;
  /** Drawn anew for each press when left out, as is the key. */
  octaveShift?: number;
  rootKey?: MusicNote;
  autoTriggerDelay?: number;
  /** The drone sounds above the interval. */
  inverted?: boolean;
}

/** Plays an interval over a drone. */
export function IntervalDroneButton(props: IntervalDroneButtonProps) {
  const { interval, octaveShift, rootKey, autoTriggerDelay, inverted } = props;
  return (
    <DroneButton
      // The interval's name would give a question's answer away.
      label={useTexts().play}
      autoTriggerDelay={autoTriggerDelay}
      play={note => {
        const keys = intervalNotes(interval, { key: rootKey, octaveShift, inverted });
        GuitarPlayer.instance.playSingleNotes([note(keys.note)], { droneMidiKey: note(keys.drone) });
      }}
    />
  );
}
