import { GuitarPlayer } from '../../../audio/guitar_player';
import { useTexts } from '../../../l10n/use_texts';
import { scaleOverDrone } from '../../../theory/neck/drone_notes';
import type { SubScaleType } from '../../../theory/scales/scale_type';
import { DroneButton } from '../../../widgets/buttons/drone_button';

/** Button that plays the notes of a scale in random order over a drone note. Each tap uses a random key. */
export function ScaleDroneButton({ scale }: { scale: SubScaleType }) {
  return (
    <DroneButton
      label={scale.str(useTexts())}
      play={note => {
        const { drone, notes } = scaleOverDrone(scale);
        const droneMidiKey = note(drone);
        GuitarPlayer.instance.playChord(notes.map(note), 200, { droneMidiKey });
      }}
    />
  );
}
