import { ValueNotifier } from '../../utils/value_notifier';
import { BackendClient } from '../client/backend_client';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import { RemoteSettings } from '../model/remote_settings';
import type { Sort } from '../storage/local_storage';
import { Readings } from './readings';

export interface ReloadOptions {
  /** Shows what this device holds before asking the account server. */
  readonly cacheFirst?: boolean;
  /** Asks this device alone. */
  readonly cacheOnly?: boolean;
}

/** Time after which a change is shown before it is stored: a tap without an effect would look ignored. */
const SHOW_UNSAVED_MS = 300;

/** The learner's records of one kind, in memory: a store whose value is the list. */
export class ListNotifier<M extends Model<M>> extends ValueNotifier<readonly M[]> {
  /** False from a change of client until it is known what the new one's learner has. */
  readonly loaded = new ValueNotifier(false);
  private readonly readings = new Readings();

  constructor(
    readonly schema: ModelSchema<M>,
    /** Whether the list reloads by itself when the learner signs in or out. */
    followsClient: boolean,
    readonly sort?: Sort,
  ) {
    super([]);
    BackendClient.instance.listen(() => {
      // What the last learner's client still answers must not fill the next one's list.
      this.readings.forget();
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
    // A change during a reading makes its result outdated. The reading starts again, to find the other new records.
    if (cacheFirst || cacheOnly) while (!(await this.read(true)));
    if (!cacheOnly) while (!(await this.read(false)));
  }

  save(record: M): Promise<void> {
    return this.change(
      client => client.save(record),
      models => {
        const former = models.find(model => model.matches(record));
        const others = models.filter(model => model !== former);
        return [...others, record.merge(former) ?? former ?? record];
      },
    );
  }

  delete(record: M): Promise<void> {
    return this.change(
      client => client.delete(record),
      models => models.filter(model => !model.matches(record)),
    );
  }

  /**
   * Stores a change and shows its result, which `expected` computes. The whole list is read from the device only if it
   * hasn't been loaded yet, or if the client has changed nothing.
   */
  private async change(
    write: (client: BackendClient) => Promise<unknown>,
    expected: (models: readonly M[]) => readonly M[],
  ): Promise<void> {
    const client = BackendClient.instance.value;
    if (!client) return;
    const showExpected = () => {
      this.value = this.sorted(expected(this.models));
    };
    this.readings.forget();
    const timer = setTimeout(showExpected, SHOW_UNSAVED_MS);
    const isStored = await write(client);
    clearTimeout(timer);
    if (!isStored || !this.loaded.value) {
      await this.read(true, expected);
      return;
    }
    this.readings.forget();
    showExpected();
  }

  /** False when newer records were shown meanwhile. What can't be read stays as it is, or as `otherwise` says. */
  private async read(
    cached: boolean,
    otherwise = (models: readonly M[]): readonly M[] => models,
  ): Promise<boolean> {
    const reading = this.readings.begin();
    const client = BackendClient.instance.value;
    const records = client ? await client.findAll(this.schema, { cached, sort: this.sort }) : [];
    if (!this.readings.isNews(reading)) return false;
    this.value = this.sorted(records ?? otherwise(this.models));
    if (!cached || this.models.length > 0) this.loaded.value = true;
    else void this.trustEmptyDevice();
    return true;
  }

  /** On a new device only the server knows. One that has the learner's settings has asked it before. */
  private async trustEmptyDevice(): Promise<void> {
    const client = BackendClient.instance.value;
    const settings = await client?.find(RemoteSettings.modelSchema, { cached: true });
    if (settings && client === BackendClient.instance.value) this.loaded.value = true;
  }

  /** The account client puts the server's new records last, whatever the sort. */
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
