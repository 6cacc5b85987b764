import type { Model } from '../model/model';
import type { ModelValue } from '../model/model_value';

/** A record beside the identifier that its store knows it by; an identifier alone when the record can't be read. */
export type Found<Id, M> = readonly [id: Id, record: M | undefined];

export interface SaveSteps<Id, M> {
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

/**
 * Merges a record with the stored copy before it writes. Gives the record as written, or none when there was nothing
 * to write.
 */
export async function saveMerged<Id, M extends Model<M>>(
  steps: SaveSteps<Id, M>,
): Promise<Found<Id, M> | undefined> {
  const { user, record, isCreate = false, isUpdate, replaceBoolean } = steps;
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
  if (!merged) return undefined;
  const row = merged.dump(user, isNew, replaceBoolean);
  const written =
    id === undefined
      ? await steps.create(row)
      : await steps.update(id, isNew ? { ...record.schema.emptyRow, ...row } : row);
  return written === undefined ? undefined : [written, merged];
}
