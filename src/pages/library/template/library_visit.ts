import type { LibraryPreset } from '../../../backend/model/library_preset';
import { reportError } from '../../../platform/error_reports';
import { LOG } from '../../../platform/logger';
import { ValueNotifier } from '../../../utils/value_notifier';
import type { LibraryKind } from './library_kind';

/**
 * The selection of an open library page. Menus change the selection, the page lists what is selected, and
 * `LibraryMemory` stores the last selection when the page closes.
 */
export class LibraryVisit<P extends LibraryPreset<P>> {
  /** The current selection, stored as a preset without a name. */
  readonly preset: ValueNotifier<P>;

  /** Starts with the selection of the last visit or, at the first visit, with the learner's startup preset. */
  constructor(
    readonly kind: LibraryKind<P>,
    private readonly remembered?: P,
  ) {
    this.preset = new ValueNotifier(remembered ?? kind.presets.startupPreset());
  }

  /** Changes the selection. Menus also call this method when nothing was changed: then the list isn't rebuilt. */
  readonly select = (preset: P): void => {
    if (!preset.equals(this.preset.value)) this.preset.value = preset;
  };

  /**
   * Loads the learner's presets, and selects the startup preset if it is one of them. A selection that the learner has
   * changed in the meantime is kept.
   */
  async loadPresets(): Promise<void> {
    const { presets, type } = this.kind;
    let first = this.preset.value;
    try {
      // First the presets on this device, which are available even if the account server doesn't respond.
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
