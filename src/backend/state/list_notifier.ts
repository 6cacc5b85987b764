import { ValueNotifier } from '../../utils/value_notifier';
import { BackendClient } from '../client/backend_client';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import type { Sort } from '../storage/local_storage';
import { OverlappingReads } from './overlapping_reads';

export interface ReloadOptions {
  /** True to show the records of this device first, and then the records of the account server. */
  readonly cacheFirst?: boolean;
  /** True to read only the records on this device, without a request to the account server. */
  readonly cacheOnly?: boolean;
}

/** Time after which a change is shown even if it isn't stored yet. Otherwise a tap would seem to have no effect. */
const SHOW_UNSAVED_MS = 300;

/** Store with all records of one kind. */
export class ListNotifier<M extends Model<M>> extends ValueNotifier<readonly M[]> {
  /** True when the records of the current learner are known. False again after each sign-in or sign-out. */
  readonly loaded = new ValueNotifier(false);
  private readonly reads = new OverlappingReads();

  constructor(
    readonly schema: ModelSchema<M>,
    /** True to reload the list after each sign-in or sign-out. */
    followsClient: boolean,
    readonly sort?: Sort,
  ) {
    super([]);
    BackendClient.instance.listen(() => {
      // A late server response with the previous learner's records must not appear in the next learner's list.
      this.reads.invalidate();
      this.loaded.value = false;
      if (followsClient) void this.reload({ cacheFirst: true });
      else this.value = [];
    });
    if (followsClient) BackendClient.instance.onRefresh(() => this.reload({ cacheOnly: true }));
  }

  get models(): readonly M[] {
    return this.value;
  }

  async reload({ cacheFirst = false, cacheOnly = false }: ReloadOptions = {}): Promise<void> {
    // If the learner changes a record during a read, the result is outdated, and the list is read again.
    if (cacheFirst || cacheOnly) while (!(await this.read(true)));
    if (!cacheOnly) while (!(await this.read(false)));
  }

  save(record: M): Promise<void> {
    return this.change(
      client => client.save(record),
      models => {
        const former = models.find(model => model.matches(record));
        const saved = record.merge(former) ?? former ?? record;
        return former ? models.map(model => (model === former ? saved : model)) : [...models, saved];
      },
    );
  }

  delete(record: M): Promise<void> {
    return this.change(
      client => client.delete(record),
      models => models.filter(model => !model.matches(record)),
    );
  }

  /** Saves a change with `write`, and then shows the list that `expected` returns. */
  private async change(
    write: (client: BackendClient) => Promise<unknown>,
    expected: (models: readonly M[]) => readonly M[],
  ): Promise<void> {
    const client = BackendClient.instance.value;
    if (!client) return;
    const showExpected = () => {
      this.value = this.sorted(expected(this.models));
    };
    this.reads.invalidate();
    const timer = setTimeout(showExpected, SHOW_UNSAVED_MS);
    const isStored = await write(client);
    clearTimeout(timer);
    // Reads the records again if the change wasn't saved, or if the list was incomplete.
    if (!isStored || !this.loaded.value) {
      await this.read(true, expected);
      return;
    }
    this.reads.invalidate();
    showExpected();
  }

  /**
   * Loads the records into the list. If loading fails, the list shows the result of `otherwise`. Returns false if the
   * list was changed in the meantime, so that the loaded records were ignored.
   */
  private async read(
    cached: boolean,
    otherwise = (models: readonly M[]): readonly M[] => models,
  ): Promise<boolean> {
    const read = this.reads.begin();
    const client = BackendClient.instance.value;
    const records = client ? await client.findAll(this.schema, { cached, sort: this.sort }) : [];
    if (!this.reads.isLatest(read)) return false;
    this.value = this.sorted(records ?? otherwise(this.models));
    if (!cached || this.models.length > 0) this.loaded.value = true;
    else void this.checkEmptyList();
    return true;
  }

  /**
   * Marks an empty list as loaded, except directly after a sign-in, because the server may still send records for the
   * list.
   */
  private async checkEmptyList(): Promise<void> {
    const client = BackendClient.instance.value;
    // Undefined directly after a sign-in, because the learner's settings haven't been downloaded yet.
    const settings = await client?.find(RemoteSettings.modelSchema, { cached: true });
    if (settings && client === BackendClient.instance.value) this.loaded.value = true;
  }

  /** Sorts the list again, because the account client adds new records from the server at the end. */
  private sorted(records: readonly M[]): readonly M[] {
    const { sort } = this;
    if (!sort) return records;
    return records.toSorted((a, b) => {
      for (const [key, ascending] of sort) {
        const [left, right] = [key.value(a.values) ?? '', key.value(b.values) ?? ''];
        if (left !== right) return left < right === ascending ? -1 : 1;
      }
      return 0;
    });
  }
}
