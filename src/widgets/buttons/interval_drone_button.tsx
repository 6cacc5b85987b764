import { GuitarPlayer } from '../../audio/guitar_player';
import type { IntervalDrone } from '../../blocks/sound_blocks';
import { useTexts } from '../../l10n/use_texts';
import { intervalNotes } from '../../theory/neck/drone_notes';
import { DroneButton } from './drone_button';

interface IntervalDroneButtonProps extends Omit<IntervalDrone, 'kind'> {
  autoTriggerDelay?: number;
}

/** Button that plays an interval over a drone, a long bass note. */
export function IntervalDroneButton(props: IntervalDroneButtonProps) {
  const { interval, octaveShift, rootKey, autoTriggerDelay, inverted } = props;
  return (
    <DroneButton
      // The label must not contain the interval, because quizzes ask for the interval.
      label={useTexts().play}
      autoTriggerDelay={autoTriggerDelay}
      play={note => {
        const keys = intervalNotes(interval, { key: rootKey, octaveShift, inverted });
        GuitarPlayer.instance.playSingleNotes([note(keys.note)], { droneMidiKey: note(keys.drone) });
      }}
    />
  );
}
