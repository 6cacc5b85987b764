import { ValueNotifier } from '../../utils/value_notifier';
import { BackendClient } from '../client/backend_client';
import { LocalClient } from '../client/local_client';
import { RemoteSettings } from '../model/remote_settings';
import { resetSyncedSettings, syncedEntries } from '../model/synced_settings';
import type { ReloadOptions } from './list_notifier';
import { OverlappingReads } from './overlapping_reads';

/**
 * Store with the learner's record of synchronised settings. Copies loaded values into the settings of this device, and
 * saves the learner's changes of these settings in the record.
 */
export class SettingsNotifier extends ValueNotifier<RemoteSettings | undefined> {
  /** True when the settings of the current learner are known. False after each sign-in or sign-out. */
  readonly loaded = new ValueNotifier(true);
  private readonly reads = new OverlappingReads();
  private fetching = 0;

  constructor() {
    super(undefined);
    for (const [name, { setting }] of syncedEntries)
      setting.saveInRecord = value => void this.save(new RemoteSettings({ [name]: value }));
    BackendClient.instance.listen(() => {
      this.reads.invalidate();
      this.value = undefined;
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

  private async save(record: RemoteSettings): Promise<void> {
    // A running read may still return the old setting, which would undo the change.
    this.reads.invalidate();
    await client().save(record);
    void this.reload({ cacheOnly: true });
  }

  private async read(cached: boolean): Promise<boolean> {
    const read = this.reads.begin();
    const records = await client().findAll(RemoteSettings.modelSchema, { cached });
    if (!this.reads.isLatest(read)) return false;
    // `records` is undefined if the device couldn't read them. All settings then stay as they are.
    if (records) this.apply(records[0]);
    return true;
  }

  private apply(record: RemoteSettings | undefined): void {
    // True if the learner has reset the account on another device.
    const wasReset = this.value && (!record || record.lacksValueOf(this.value));
    if (wasReset) resetSyncedSettings();
    // Merges each loaded setting with its current value on this device. Otherwise, a tutorial that the learner has
    // just completed could be shown again.
    if (record)
      for (const [name, { setting, merge }] of syncedEntries)
        setting.restore(merge(record[name], setting.value));
    this.value = record;
  }
}

function client(): BackendClient {
  return BackendClient.instance.value ?? LocalClient.instance;
}
