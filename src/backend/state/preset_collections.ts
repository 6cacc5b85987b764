/** The presets of each library page, saved and built in. */
import { englishTexts } from '../../l10n/texts';
import { ArpeggioPresets } from '../model/arpeggio_presets';
import { ChordPresets } from '../model/chord_presets';
import { LibraryPreset } from '../model/library_preset';
import { ProgressionPresets } from '../model/progression_presets';
import { ScalePresets } from '../model/scale_presets';
import { LocalSettings, type Setting } from '../settings/local_settings';
import type { ListNotifier } from './list_notifier';
import { arpeggioPresets, chordPresets, progressionPresets, scalePresets } from './notifiers';

export class PresetCollection<P extends LibraryPreset<P>> {
  constructor(
    readonly saved: ListNotifier<P>,
    readonly builtIn: { readonly values: readonly P[] },
    /** The name of the preset that the page opens with: a saved one's, or a built-in one's in English. */
    readonly startup: Setting<string>,
  ) {}

  /** A copy of the preset that the page opens with; of the first built-in one when the chosen one is gone. */
  startupPreset(): P {
    const name = this.startup.value;
    const preset =
      this.saved.models.find(preset => preset.name === name) ??
      this.builtIn.values.find(preset => preset.nameBuilder?.(englishTexts) === name) ??
      (this.builtIn.values[0] as P);
    return LibraryPreset.from(preset);
  }

  /** Saves a copy under a name. One that is there already under that name is replaced. */
  save(preset: P, name: string): Promise<void> {
    return this.saved.save(LibraryPreset.from(preset, name));
  }

  remove(preset: P): Promise<void> {
    return this.saved.delete(preset);
  }
}

export const chordCollection = new PresetCollection(
  chordPresets,
  ChordPresets,
  LocalSettings.chordStartupPreset,
);
export const scaleCollection = new PresetCollection(
  scalePresets,
  ScalePresets,
  LocalSettings.scaleStartupPreset,
);
export const arpeggioCollection = new PresetCollection(
  arpeggioPresets,
  ArpeggioPresets,
  LocalSettings.arpeggioStartupPreset,
);
export const progressionCollection = new PresetCollection(
  progressionPresets,
  ProgressionPresets,
  LocalSettings.progressionStartupPreset,
);
