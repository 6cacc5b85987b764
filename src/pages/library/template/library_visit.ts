import type { LibraryPreset } from '../../../backend/model/library_preset';
import { reportError } from '../../../platform/error_reports';
import { LOG } from '../../../platform/logger';
import { ValueNotifier } from '../../../utils/value_notifier';
import type { LibraryKind } from './library_kind';

/**
 * One visit of a library page: the selection that it shows. The menus change it, the page lists what it selects, and
 * whoever opened the page reads from here what it was left with.
 */
export class LibraryVisit<P extends LibraryPreset<P>> {
  /** The selection, as a preset without a name. */
  readonly preset: ValueNotifier<P>;

  /** Without a preset from an earlier visit it begins with the one that the learner wants to start with. */
  constructor(
    readonly kind: LibraryKind<P>,
    private readonly remembered?: P,
  ) {
    this.preset = new ValueNotifier(remembered ?? kind.presets.startupPreset());
  }

  /** Menus answer whenever they are closed. Only another selection makes the page list anew. */
  readonly select = (preset: P): void => {
    if (!preset.equals(this.preset.value)) this.preset.value = preset;
  };

  /**
   * Reads the learner's presets. Only then may the one to start with be known; it comes too late for a learner who
   * has already chosen something else.
   */
  async loadPresets(): Promise<void> {
    const { presets, type } = this.kind;
    let first = this.preset.value;
    try {
      // Those on this device don't wait for the account server.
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
