import Slider from '@mui/material/Slider';
import { useStore } from '@nanostores/react';
import { useState } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { LabelledSwitch } from '../buttons/labelled_switch';
import styles from './note_slider.module.css';

export interface NoteSliderProps {
  note: MusicNote;
  onChanged: (note: MusicNote) => void;
  /** The slider then names the chord on the note. */
  chordType?: SubChordType | undefined;
  inversion?: ChordInversion | undefined;
  naturalsOnly?: boolean | undefined;
  /** Offers to write black keys as flats, while the hints are notes. */
  showAccidentalSwitch?: boolean | undefined;
  /** Offers it whatever the hints are. */
  alwaysShowAccidentalSwitch?: boolean | undefined;
}

/** Picks the note that everything near it is built on. */
export function NoteSlider({
  note,
  onChanged,
  chordType,
  inversion = ChordInversion.root,
  naturalsOnly = false,
  showAccidentalSwitch = false,
  alwaysShowAccidentalSwitch = false,
}: NoteSliderProps) {
  const texts = useTexts();
  const hints = useStore(LocalSettings.diagramHints);
  const [chosenFlats, setChosenFlats] = useState(false);
  // A black key says itself how it is written; a white one leaves the choice as it was.
  const useFlats = note.isNatural ? chosenFlats : note !== note.source;
  if (useFlats !== chosenFlats) setChosenFlats(useFlats);

  const spell = (note: MusicNote, flats: boolean) => (flats && note.source.flat) || note.source;
  const notes = naturalsOnly ? MusicNote.naturals : MusicNote.chromatic;
  const label = chordType
    ? inversion.chordName(texts, note, chordType)
    : note.symbol + (naturalsOnly ? '␣' : '');

  return (
    <div className={styles.slider}>
      <Slider
        value={naturalsOnly ? note.naturalIndex : note.realIndex}
        max={notes.length - 1}
        valueLabelDisplay="auto"
        valueLabelFormat={` ${label} `}
        getAriaValueText={() => label}
        aria-label={texts.enumMenuRoot}
        onChange={(_, index) => onChanged(spell(notes[index as number] as MusicNote, useFlats))}
      />
      {showAccidentalSwitch && (hints === DiagramHint.notes || alwaysShowAccidentalSwitch) && (
        <div className={styles.accidentals}>
          <LabelledSwitch
            value={useFlats}
            offLabel="♯"
            onLabel="♭"
            onChanged={flats => {
              setChosenFlats(flats);
              onChanged(spell(note, flats));
            }}
          />
        </div>
      )}
    </div>
  );
}
