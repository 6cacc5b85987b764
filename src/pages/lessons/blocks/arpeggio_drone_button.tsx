import { GuitarPlayer } from '../../../audio/guitar_player';
import { useTexts } from '../../../l10n/use_texts';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { arpeggioNotes } from '../../../theory/neck/drone_notes';
import { DroneButton } from '../../../widgets/buttons/drone_button';
import styles from './arpeggio_drone_button.module.css';

interface ArpeggioDroneButtonProps {
  chordType: SubChordType;
  showName: boolean;
}

/** Button that plays the notes of a chord in random order over a drone note. Each tap uses a random key. */
export function ArpeggioDroneButton({ chordType, showName }: ArpeggioDroneButtonProps) {
  const name = chordType.str(useTexts());
  return (
    <div className={styles.column}>
      <DroneButton
        label={name}
        play={note => {
          const { drone, notes } = arpeggioNotes(chordType);
          const droneMidiKey = note(drone);
          GuitarPlayer.instance.playChord(notes.map(note), 200, { droneMidiKey });
        }}
      />
      {showName && <span className={styles.name}>{name}</span>}
    </div>
  );
}
