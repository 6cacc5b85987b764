import { ValueNotifier } from '../../utils/value_notifier';
import { BackendClient } from '../client/backend_client';
import { LocalClient } from '../client/local_client';
import { RemoteSettings } from '../model/remote_settings';
import { syncedEntries } from '../model/synced_settings';
import type { ReloadOptions } from './list_notifier';
import { Readings } from './readings';

/** The learner's synced settings. What it reads it also puts into this device's settings. */
export class SettingsNotifier extends ValueNotifier<RemoteSettings | undefined> {
  /** False from a change of client until the new one's settings are here. */
  readonly loaded = new ValueNotifier(true);
  private readonly readings = new Readings();
  private fetching = 0;

  constructor() {
    super(undefined);
    BackendClient.instance.listen(() => {
      this.readings.forget();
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
        // Whoever has set the app up needs no word from the server to go on.
        if (this.value?.setupDone) this.loaded.value = true;
      }
      while (!(await this.read(false)));
      this.fetching--;
    }
    if (this.fetching === 0) this.loaded.value = true;
  }

  /** Changes a setting of this device, and the learner's record where that carries it. */
  change<T>(setting: ValueNotifier<T>, value: T): void {
    setting.value = value;
    const record = RemoteSettings.holding(setting);
    if (record) void this.save(record);
  }

  async save(record: RemoteSettings): Promise<void> {
    // An answer from before the change would undo it on this device.
    this.readings.forget();
    await client().save(record);
    void this.reload({ cacheOnly: true });
  }

  private async read(cached: boolean): Promise<boolean> {
    const reading = this.readings.begin();
    const record = await client().find(RemoteSettings.modelSchema, { cached });
    if (!this.readings.isNews(reading)) return false;
    // The record leads as one copy leads another: what was done here a moment ago isn't undone by it.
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
