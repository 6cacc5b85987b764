/** Saved and built-in presets of each library page. */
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
    /** Result of `keyOf` for the preset that the library page opens with. */
    readonly startup: Setting<string>,
  ) {}

  /**
   * Returns a copy of the preset that the library page opens with. If this preset was deleted, returns the first
   * built-in preset.
   */
  startupPreset(): P {
    const presets = [...this.saved.models, ...this.builtIn.values];
    const preset = presets.find(preset => this.keyOf(preset) === this.startup.value);
    return LibraryPreset.from(preset ?? (this.builtIn.values[0] as P));
  }

  /** Returns the name of a preset, in English if the preset is built in or has no name. */
  keyOf({ name, nameBuilder }: P): string {
    // Presets without a name need a key too, because accounts can't store an empty text as the startup preset.
    return nameBuilder?.(englishTexts) ?? (name || englishTexts.presetUnnamed);
  }

  /** Saves a copy of a preset under a name. Replaces an existing preset with the same name. */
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
