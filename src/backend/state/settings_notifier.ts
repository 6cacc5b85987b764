import { ValueNotifier } from '../../utils/value_notifier';
import { BackendClient } from '../client/backend_client';
import { LocalClient } from '../client/local_client';
import { RemoteSettings } from '../model/remote_settings';
import { syncedEntries } from '../model/synced_settings';
import type { ReloadOptions } from './list_notifier';
import { OverlappingReads } from './overlapping_reads';

/** Store with the learner's synchronised settings. Loaded values are also copied into the settings of this device. */
export class SettingsNotifier extends ValueNotifier<RemoteSettings | undefined> {
  /** True when the settings of the current learner are known. False after each sign-in or sign-out. */
  readonly loaded = new ValueNotifier(true);
  private readonly reads = new OverlappingReads();
  private fetching = 0;

  constructor() {
    super(undefined);
    BackendClient.instance.listen(() => {
      this.reads.invalidate();
      this.loaded.value = false;
      void this.reload({ cacheFirst: true });
    });
    BackendClient.instance.onRefresh(() => this.reload({ cacheOnly: true }));
  }

  async reload({ cacheFirst = false, cacheOnly = false }: ReloadOptions = {}): Promise<void> {
    if (cacheOnly) {
      await this.read(true);
    } else {
      this.fetching++;
      if (cacheFirst) {
        await this.read(true);
        // The learner has already completed the setup, so the app can start without waiting for the server.
        if (this.value?.setupDone) this.loaded.value = true;
      }
      while (!(await this.read(false)));
      this.fetching--;
    }
    if (this.fetching === 0) this.loaded.value = true;
  }

  /**
   * Changes a setting on this device. If accounts synchronise the setting, the change is also saved in the learner's
   * record.
   */
  change<T>(setting: ValueNotifier<T>, value: T): void {
    setting.value = value;
    const record = RemoteSettings.holding(setting);
    if (record) void this.save(record);
  }

  async save(record: RemoteSettings): Promise<void> {
    // A running read may still return the old setting, which would undo the change.
    this.reads.invalidate();
    await client().save(record);
    void this.reload({ cacheOnly: true });
  }

  private async read(cached: boolean): Promise<boolean> {
    const read = this.reads.begin();
    const record = await client().find(RemoteSettings.modelSchema, { cached });
    if (!this.reads.isLatest(read)) return false;
    // Merges each loaded setting with its current value on this device. Otherwise, a tutorial that the learner has
    // just completed could be shown again.
    if (record)
      for (const [name, { setting, merge }] of syncedEntries)
        setting.value = merge(record[name], setting.value);
    this.value = record;
    return true;
  }
}

function client(): BackendClient {
  return BackendClient.instance.value ?? LocalClient.instance;
}
