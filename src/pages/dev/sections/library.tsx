/*
 * Offers one button for each library page and opens that page on a press, wrapped in a KeyScope.
 * The pages come from a table of factories, so nothing is built until its button is pressed. One
 * key notifier is shared by all of them.
 */
import Button from '@mui/material/Button';
import type { ReactElement } from 'react';
import { ChordPreset } from '../../../backend/model/chord_preset';
import { ChordFilter } from '../../../library/chord_filter';
import { ChordSort } from '../../../library/chord_sort';
import { ChordGroupBy } from '../../../library/group_by';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import { ChordType } from '../../../theory/chords/chord_type';
import { ChordVoicingType } from '../../../theory/chords/chord_voicing_type';
import { MusicNote } from '../../../theory/notes/music_note';
import { ValueNotifier } from '../../../utils/value_notifier';
import { KeyScope } from '../../../widgets/diagrams/key_scope';
import { openPage } from '../../../widgets/navigation/navigator';
import { ArpeggiosPage } from '../../library/arpeggios_page';
import { ChordsPage } from '../../library/chords_page';
import { ProgressionsPage } from '../../library/progressions_page';
import { ScalesPage } from '../../library/scales_page';
import {
  arpeggioLibrary,
  chordLibrary,
  progressionLibrary,
  scaleLibrary,
} from '../../library/template/library_kind';
import { LibraryVisit } from '../../library/template/library_visit';
import { LibraryMainPage } from '../../library_main_page';

/** Every chord in every voicing, the longest list there is. */
const allChords = ChordPreset.noname(
  new Set(ChordType.values.flatMap(family => family.subTypes)),
  new ChordFilter(
    new Set(ChordInversion.values),
    new Set(ChordVoicingType.values.flatMap(kind => kind.positions)),
  ),
  new ChordSort(ChordGroupBy.type, ChordGroupBy.subType, true),
);

/**
 * Functions and not elements, so each opening gets a fresh LibraryVisit instead of reusing the one
 * from the last time. The property names double as the buttons' ids and labels.
 */
const pages: Record<string, () => ReactElement> = {
  main: () => <LibraryMainPage />,
  chords: () => <ChordsPage visit={new LibraryVisit(chordLibrary)} />,
  arpeggios: () => <ArpeggiosPage visit={new LibraryVisit(arpeggioLibrary)} />,
  scales: () => <ScalesPage visit={new LibraryVisit(scaleLibrary)} />,
  progressions: () => <ProgressionsPage visit={new LibraryVisit(progressionLibrary)} />,
  // Uses the same page and library as chords, but starts the visit with the preset that holds
  // every chord.
  all_chords: () => <ChordsPage visit={new LibraryVisit(chordLibrary, allChords)} />,
};

/**
 * A key picked on one page is still set when another is opened, because the notifier outlives them
 * both.
 */
const key = new ValueNotifier(MusicNote.c);

/** The library's pages, without the account and the home page around them. */
export default function LibrarySection() {
  // page() runs inside the click handler, not while rendering. The scope is part of the opened
  // element, so it goes wherever openPage renders it.
  return Object.entries(pages).map(([name, page]) => (
    <Button key={name} id={name} onClick={() => openPage(<KeyScope value={key}>{page()}</KeyScope>)}>
      {name}
    </Button>
  ));
}
