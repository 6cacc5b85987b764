/**
 * What the stores on this device and on the account server have in common: the order of steps, and that a save
 * merges with the stored copy before it writes. Nothing is caught here; the clients do that.
 */
import { LOG } from '../../platform/logger';
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { ModelValue } from '../model/model_value';

/** A record beside the identifier that its store knows it by; an identifier alone when the record can't be read. */
export type Found<Id, M> = readonly [id: Id, record: M | undefined];

export interface SaveSteps<Id, M> {
  /** The store's name, for traces. */
  readonly store: string;
  readonly user: string;
  readonly record: M;
  create(row: Record<string, ModelValue>): Promise<Id | undefined>;
  update(id: Id, row: Record<string, ModelValue>): Promise<Id | undefined>;
  /** The stored copy, also one that is marked deleted. */
  fetchExisting(): Promise<Found<Id, M> | undefined>;
  /** Writes a new row without looking for a stored copy. */
  readonly isCreate?: boolean | undefined;
  /** Writes the record as it is over the row with this identifier. */
  readonly isUpdate?: Id | undefined;
  /** Whether the store has no truth values. */
  readonly replaceBoolean: boolean;
}

export const Storage = {
  async find<Raw, Id, M extends Model<M>>(
    store: string,
    user: string,
    schema: ModelSchema<M>,
    fetch: () => Promise<Raw | undefined>,
    read: (raw: Raw) => Found<Id, M>,
  ): Promise<Found<Id, M> | undefined> {
    LOG.fine(() => `${store}.find user=${user} collection=${schema.collection}`);
    const raw = await fetch();
    return raw === undefined ? undefined : read(raw);
  },

  async findAll<Raw, Id, M extends Model<M>>(
    store: string,
    user: string,
    schema: ModelSchema<M>,
    fetchAll: () => Promise<readonly Raw[]>,
    read: (raw: Raw) => Found<Id, M>,
  ): Promise<Found<Id, M>[]> {
    LOG.fine(() => `${store}.findAll user=${user} collection=${schema.collection}`);
    return (await fetchAll()).map(read);
  },

  /** The record as written, or none when there was nothing to write. */
  async save<Id, M extends Model<M>>(steps: SaveSteps<Id, M>): Promise<Found<Id, M> | undefined> {
    const { store, user, record, isCreate = false, isUpdate, replaceBoolean } = steps;
    const { collection } = record;
    LOG.fine(() => `${store}.save user=${user} collection=${collection} model=${record}`);

    let id = isUpdate;
    let merged: M | undefined = record;
    let isNew = isUpdate === undefined;
    if (!isCreate && isUpdate === undefined) {
      const [existingId, stored] = (await steps.fetchExisting()) ?? [];
      id = existingId;
      // A copy that is marked deleted, or can't be read, is written over as if it weren't there.
      const existing = stored?.deleted ? undefined : stored;
      isNew = !existing;
      merged = record.merge(existing);
      if (existing && merged?.hasSameValues(existing)) merged = undefined;
    }
    if (!merged) {
      LOG.fine(`${store}.save collection=${collection} nothing to do, model already up to date`);
      return undefined;
    }
    const row = merged.dump(user, isNew, replaceBoolean);
    const written =
      id === undefined
        ? await steps.create(row)
        : await steps.update(id, isNew ? { ...record.schema.emptyRow, ...row } : row);
    return written === undefined ? undefined : [written, merged];
  },

  /** Whether a record was deleted; `modelId` spares looking for it. */
  async delete<Id, M>(
    store: string,
    user: string,
    fetchExisting: () => Promise<Found<Id, M> | undefined>,
    remove: (id: Id) => Promise<boolean>,
    modelId?: Id,
  ): Promise<boolean> {
    LOG.fine(() => `${store}.delete user=${user} modelId=${modelId}`);
    const id = modelId ?? (await fetchExisting())?.[0];
    return id !== undefined && (await remove(id));
  },
};
