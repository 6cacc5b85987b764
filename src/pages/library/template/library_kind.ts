/** Titles, presets and settings of the four library pages. */

import type { ArpeggioPreset } from '../../../backend/model/arpeggio_preset';
import type { ChordPreset } from '../../../backend/model/chord_preset';
import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { ProgressionPreset } from '../../../backend/model/progression_preset';
import type { ScalePreset } from '../../../backend/model/scale_preset';
import { LocalSettings, type Setting } from '../../../backend/settings/local_settings';
import {
  arpeggioCollection,
  chordCollection,
  type PresetCollection,
  progressionCollection,
  scaleCollection,
} from '../../../backend/state/preset_collections';
import type { TextKey } from '../../../l10n/text_key';
import { LibraryPageType } from '../../../library/library_page_type';

export interface LibraryKind<P extends LibraryPreset<P>> {
  readonly type: LibraryPageType;
  readonly title: TextKey;
  readonly settingsTitle: TextKey;
  readonly presets: PresetCollection<P>;
  /** Setting for the number of diagrams per row. */
  readonly rowSize: Setting<number>;
}

export const chordLibrary: LibraryKind<ChordPreset> = {
  type: LibraryPageType.chord,
  title: 'pageLibraryChords',
  settingsTitle: 'pageLibraryChordsSettings',
  presets: chordCollection,
  rowSize: LocalSettings.chordRowSize,
};

export const arpeggioLibrary: LibraryKind<ArpeggioPreset> = {
  type: LibraryPageType.arpeggio,
  title: 'pageLibraryArpeggios',
  settingsTitle: 'pageLibraryArpeggiosSettings',
  presets: arpeggioCollection,
  rowSize: LocalSettings.arpeggioRowSize,
};

export const scaleLibrary: LibraryKind<ScalePreset> = {
  type: LibraryPageType.scale,
  title: 'pageLibraryScales',
  settingsTitle: 'pageLibraryScalesSettings',
  presets: scaleCollection,
  rowSize: LocalSettings.scaleRowSize,
};

export const progressionLibrary: LibraryKind<ProgressionPreset> = {
  type: LibraryPageType.progression,
  title: 'pageLibraryProgressions',
  settingsTitle: 'pageLibraryProgressionsSettings',
  presets: progressionCollection,
  rowSize: LocalSettings.progressionRowSize,
};
