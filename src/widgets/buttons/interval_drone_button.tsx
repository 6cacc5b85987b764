import { GuitarPlayer } from '../../audio/guitar_player';
import type { IntervalDrone } from '../../blocks/sound_blocks';
import { useTexts } from '../../l10n/use_texts';
import { intervalNotes } from '../../theory/neck/drone_notes';
import { DroneButton } from './drone_button';

interface IntervalDroneButtonProps extends Omit<IntervalDrone, 'kind'> {
  autoTriggerDelay?: number;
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
