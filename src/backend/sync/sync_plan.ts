/** What has to happen so that this device and the account server hold the same records of one kind. */
import type { Model } from '../model/model';
import type { Found, RowId } from '../storage/local_rows';
import type { ServerCopy } from '../storage/pocketbase_storage';

/** What to write to the account server on behalf of a row. */
export interface Outgoing<M> {
  readonly row: RowId;
  readonly record: M;
  /** Whether the record is what stands in the row, and not what remains of it and the server's copy. */
  readonly isOwn: boolean;
  /** The copy that gives way; without one the server has none. */
  readonly over?: ServerCopy<M> | undefined;
}

/** A deletion here that the server doesn't know of. */
export interface Erasure<M> {
  readonly row: RowId;
  readonly over: ServerCopy<M>;
}

export interface SyncPlan<M> {
  /** What the learner has when all is done. */
  readonly records: readonly M[];
  /** To do on this device, and enough when `outgoing` and `erase` are empty. */
  readonly add: readonly M[];
  readonly update: readonly (readonly [RowId, M])[];
  readonly remove: readonly RowId[];
  readonly confirm: readonly (readonly [RowId, version: number])[];
  /** To do on the server. The rows follow when it has answered. */
  readonly outgoing: readonly Outgoing<M>[];
  readonly erase: readonly Erasure<M>[];
}

export interface SyncMemory<M> {
  /** What was sent for each record, by its identity, and perhaps arrived although no answer came. */
  readonly sent?: ReadonlyMap<string, readonly M[]>;
  /** The copy that both sides last had in common, for a kind of which a learner has one record. */
  readonly common?: M | undefined;
}

/**
 * A row that hasn't changed since the server last confirmed it gives way to the server. One that has changed replaces
 * the server's copy if it was made from that, and is merged with it if someone else has changed it meanwhile. So no
 * clocks are compared, save for two edits of the same thing.
 */
export function planSync<M extends Model<M>>(
  local: readonly Found<M>[],
  remote: readonly ServerCopy<M>[],
  { sent, common }: SyncMemory<M> = {},
): SyncPlan<M> {
  const records: M[] = [];
  const add: M[] = [];
  const update: [RowId, M][] = [];
  const remove: RowId[] = [];
  const confirm: [RowId, number][] = [];
  const outgoing: Outgoing<M>[] = [];
  const erase: Erasure<M>[] = [];
  const unpaired = new Map(remote.map(copy => [copy.identity, copy]));

  const take = (row: RowId, theirs: M) => {
    records.push(theirs);
    update.push([row, theirs]);
  };
  const send = (row: RowId, record: M, isOwn: boolean, over?: ServerCopy<M>) => {
    records.push(record);
    outgoing.push({ row, record, isOwn, over });
  };

  for (const [row, mine] of local) {
    // What can't be read here gives way to the server's copy, which is then as good as new.
    if (!mine) continue;
    const { identity } = mine;
    const copy = unpaired.get(identity);
    unpaired.delete(identity);
    if (!copy) {
      // It is gone from the server, or was never there.
      if (mine.deleted || mine.synced) remove.push(row);
      else send(row, mine, true);
      continue;
    }
    const theirs = copy.record;
    const isKnown =
      copy.version === mine.base ||
      (!mine.synced && sent?.get(identity)?.some(record => record.hasSameValues(theirs)) === true);
    if (mine.deleted) {
      // Who has changed it since wants to keep it.
      if (isKnown || !theirs) erase.push({ row, over: copy });
      else take(row, theirs);
    } else if (!theirs) {
      send(row, mine, true, copy);
    } else if (mine.synced) {
      if (isKnown) records.push(mine);
      else take(row, theirs);
    } else if (isKnown && !mine.hasSameValues(theirs)) {
      send(row, mine, true, copy);
    } else {
      const merged = theirs.mergeSince(common, mine);
      if (!merged) continue;
      if (!merged.hasSameValues(theirs)) send(row, merged, merged.hasSameValues(mine), copy);
      else if (!merged.hasSameValues(mine)) take(row, theirs);
      else {
        records.push(mine);
        confirm.push([row, copy.version]);
      }
    }
  }
  for (const { record } of unpaired.values()) {
    if (!record) continue;
    records.push(record);
    add.push(record);
  }
  return { records, add, update, remove, confirm, outgoing, erase };
}

/** Whether this device learns something by it. */
export const bringsNews = ({ add, update, remove }: SyncPlan<unknown>): boolean =>
  add.length + update.length + remove.length > 0;
