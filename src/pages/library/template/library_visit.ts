import type { LibraryPreset } from '../../../backend/model/library_preset';
import { reportError } from '../../../platform/error_reports';
import { LOG } from '../../../platform/logger';
import { ValueNotifier } from '../../../utils/value_notifier';
import type { LibraryKind } from './library_kind';

/**
 * Selection of an open library page. The menus change the selection, the page lists the selected items, and
 * `LibraryMemory` keeps the last selection when the page closes.
 */
export class LibraryVisit<P extends LibraryPreset<P>> {
  /** Current selection, stored as a preset without a name. */
  readonly preset: ValueNotifier<P>;

  /** Selects the same items as at the last visit or, at the first visit, the learner's startup preset. */
  constructor(
    readonly kind: LibraryKind<P>,
    private readonly remembered?: P,
  ) {
    this.preset = new ValueNotifier(remembered ?? kind.presets.startupPreset());
  }

  /** Selects a preset. Does nothing if the preset is already selected, because each change rebuilds the list. */
  readonly select = (preset: P): void => {
    if (!preset.equals(this.preset.value)) this.preset.value = preset;
  };

  /** Loads the learner's presets and selects the startup preset, unless the learner has already selected something. */
  async loadPresets(): Promise<void> {
    const { presets, type } = this.kind;
    let first = this.preset.value;
    try {
      // Loads the presets from this device first, because the account server might not respond.
      for (const cacheOnly of [true, false]) {
        await presets.saved.reload({ cacheOnly });
        if (this.remembered || this.preset.value !== first) continue;
        this.select(presets.startupPreset());
        first = this.preset.value;
      }
    } catch (error) {
      const message = `Error while loading ${type.memberName} presets`;
      LOG.severe(message, error);
      reportError(error, message);
    }
  }
}
