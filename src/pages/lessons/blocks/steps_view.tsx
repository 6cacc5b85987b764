/*
 * Turns the MIDI keys of a block into a row in which text and distances alternate. `useNoteRow`
 * supplies the drag handler and the bounce controllers, which are matched to the notes by index. A
 * drag is handled for the whole row, a tap by the single `Note`; without `playable`, neither
 * gesture is attached.
 */
import { Fragment } from 'react';
import { GuitarPlayer } from '../../../audio/guitar_player';
import type { NoteSteps, StepNote } from '../../../blocks/note_blocks';
import { DragBounce } from '../../../widgets/animation/drag_bounce';
import { TapBounce, type TapBounceController } from '../../../widgets/animation/tap_bounce';
import { useNoteRow } from '../formulas/use_note_row';
import { wholeSteps } from '../formulas/whole_steps';
import styles from './steps_view.module.css';

/** Row of notes with the distances between them. Short distances, such as half steps, are bold. */
export function StepsView({ block: { notes, playable, forceLTR } }: { block: NoteSteps }) {
  const { controllers, play } = useNoteRow(
    notes.map(({ midiKey }) => midiKey),
    { forceLTR },
  );
  // `slice(1)` shifts the indexes by one, so `notes[index]` is the note before the current one.
  // Keys 60, 62, 64, 65 give the distances 2, 2, 1.
  const distances = notes.slice(1).map(({ midiKey }, index) => midiKey - (notes[index]?.midiKey ?? 0));
  // The limit for bold is relative to this row: with 2, 2, 1 only the 1 is bold, and with equal
  // distances none is.
  const largest = Math.max(...distances);
  const line = (
    <div className={styles.steps} dir={forceLTR ? 'ltr' : undefined}>
      {notes.map((note, index) => {
        // Undefined after the last note, because there is one distance fewer than notes.
        const distance = distances[index];
        return (
          <Fragment key={note.midiKey}>
            <Note note={note} playable={playable} controller={controllers[index] as TapBounceController} />
            {distance && (
              <div
                className={distance < largest ? styles.shortStep : styles.step}
                style={{ flexGrow: distance }}
              >
                {wholeSteps(distance)}
              </div>
            )}
          </Fragment>
        );
      })}
    </div>
  );
  return playable ? <DragBounce onDrag={play}>{line}</DragBounce> : line;
}

interface NoteProps {
  note: StepNote;
  playable: boolean;
  controller: TapBounceController;
}

function Note({ note: { text, midiKey, faint }, playable, controller }: NoteProps) {
  const name = <span className={faint ? styles.faint : undefined}>{text}</span>;
  const sound = () => GuitarPlayer.instance.addNote({ midiKey, callback: () => controller.triggerBounce() });
  return (
    <div className={styles.note}>
      {playable ? (
        <TapBounce onTap={sound} controller={controller}>
          {name}
        </TapBounce>
      ) : (
        name
      )}
    </div>
  );
}
