import { randomKey, shuffledScale } from '../../audio/drone_notes';
import { GuitarPlayer } from '../../audio/guitar_player';
import { droneToMidi } from '../../audio/midi_note';
import { useTexts } from '../../l10n/use_texts';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { DroneButton } from './drone_button';

/** Plays the notes of a scale in random order over a drone, in another key each time. */
export function ScaleDroneButton({ scale }: { scale: SubScaleType }) {
  return (
    <DroneButton
      label={scale.str(useTexts())}
      play={note => {
        const key = randomKey();
        const droneMidiKey = note(droneToMidi(key));
        GuitarPlayer.instance.playChord(shuffledScale(scale, key).map(note), 200, { droneMidiKey });
      }}
    />
  );
}
