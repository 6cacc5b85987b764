import type { ReactElement } from 'react';
import { LibraryPageType } from '../../../library/library_page_type';
import { readShape, shiftKey } from '../../../theory/neck/frets';
import { CAGEDPosition, NotesGenerator } from '../../../theory/neck/notes_generator';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { MusicNote } from '../../../theory/notes/music_note';
import { IconDiagram } from './icon_diagram';
import styles from './library_icon.module.css';

/** Draws a chord in any key. `frets` is the chord's shape in A: "x 12 11 9 10 9" is drawn as "x 3 2 0 1 0" in C. */
const chord = (rootKey: MusicNote, frets: string, highlightRoot = false) => (
  <IconDiagram notes={shiftKey(readShape(frets), rootKey)} rootKey={rootKey} highlightRoot={highlightRoot} />
);

const box = (formula: string) => (
  <IconDiagram
    notes={NotesGenerator.generateCAGED(CAGEDPosition.c, ChordInterval.formula(formula), MusicNote.c)}
    rootKey={MusicNote.c}
    highlightRoot
  />
);

const cMajor = 'x 12 11 9 10 9';

const makers = new Map<LibraryPageType, () => ReactElement>([
  [LibraryPageType.chord, () => chord(MusicNote.c, cMajor, true)],
  [LibraryPageType.arpeggio, () => box('R 3 5')],
  [LibraryPageType.scale, () => box('R 2 3 4 5 6 7')],
  [
    LibraryPageType.progression,
    () => (
      <div className={styles.four}>
        {chord(MusicNote.c, cMajor)}
        {chord(MusicNote.g, '5 4 2 2 2 5')}
        {chord(MusicNote.a, 'x 0 2 2 1 0')}
        {chord(MusicNote.f, '5 7 7 6 5 5')}
      </div>
    ),
  ],
]);

/** Icon of a library page, shown in the page's header and on the button that opens the page. */
export const LibraryIcon = ({ type }: { type: LibraryPageType }) => makers.get(type)?.();
