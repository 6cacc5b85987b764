/** Compares the rows of this device with the account server's copies and decides what each side has to change. */
import type { Model } from '../model/model';
import type { Found, RowId } from '../storage/local_rows';
import type { ServerCopy } from '../storage/pocketbase_storage';

/** A record to write to the account server for a row of this device. */
export interface Outgoing<M> {
  readonly row: RowId;
  readonly record: M;
  /** Whether the record has the same values as the row. If not, the row takes over the record once it is sent. */
  readonly isOwn: boolean;
  /** The server's copy that the record replaces; `undefined` to create one. */
  readonly copy?: ServerCopy<M> | undefined;
}

/** A server's copy to delete, because its row was deleted on this device. */
export interface Erasure<M> {
  readonly row: RowId;
  readonly copy: ServerCopy<M>;
}

export interface SyncPlan<M> {
  /** The learner's records once the plan is carried out. */
  readonly records: readonly M[];
  /** Changes to this device. They complete the plan if `outgoing` and `erase` are empty. */
  readonly add: readonly M[];
  readonly update: readonly (readonly [RowId, M])[];
  readonly remove: readonly RowId[];
  readonly confirm: readonly (readonly [RowId, ServerCopy<M>])[];
  /** Changes to the server. The rows of this device follow when the server has answered. */
  readonly outgoing: readonly Outgoing<M>[];
  readonly erase: readonly Erasure<M>[];
}

/** What this device remembers of earlier synchronisations, by the identity of each record. */
export interface SyncMemory<M> {
  /** Records that were sent without an answer. The server may have saved them. */
  readonly sent?: ReadonlyMap<string, readonly M[]>;
  /** For rows with unsent changes: the last copy that this device and the server had in common. */
  readonly common?: ReadonlyMap<string, M>;
}

/** The row of this device, compared with the last copy that both sides had in common. */
type RowState = 'unchanged' | 'changed' | 'deleted';

/** The server's copy, compared with the same one. */
type CopyState = 'unchanged' | 'changed' | 'missing' | 'unreadable';

type Rule = 'keep' | 'take' | 'remove' | 'send' | 'merge' | 'erase';

/** The first key is the state of the row, the second one the state of the server's copy. */
const rules: Readonly<Record<RowState, Readonly<Record<CopyState, Rule>>>> = {
  unchanged: { unchanged: 'keep', changed: 'take', missing: 'remove', unreadable: 'send' },
  changed: { unchanged: 'send', changed: 'merge', missing: 'merge', unreadable: 'send' },
  deleted: { unchanged: 'erase', changed: 'take', missing: 'remove', unreadable: 'erase' },
};

/** What happens to one row and the server's copy of the same record. */
export type Decision<M> =
  /** Both sides stay as they are. */
  | { readonly action: 'keep' }
  /** The row takes over the server's copy. */
  | { readonly action: 'take'; readonly record: M }
  /** Both sides have the same values already: the row is marked as sent. */
  | { readonly action: 'confirm' }
  /** The row is deleted. */
  | { readonly action: 'remove' }
  /** The record replaces the server's copy, or creates one. */
  | { readonly action: 'send'; readonly record: M }
  /** The server's copy is deleted, then the row. */
  | { readonly action: 'erase' };

export function decide<M extends Model<M>>(
  mine: M,
  copy: ServerCopy<M> | undefined,
  { sent, common }: SyncMemory<M> = {},
): Decision<M> {
  const theirs = copy?.record;
  const { identity } = mine;
  switch (rules[rowState(mine)][copyState(mine, copy, sent?.get(identity))]) {
    case 'take':
      return theirs ? { action: 'take', record: theirs } : { action: 'keep' };
    case 'send':
      return mine.hasSameValues(theirs) ? { action: 'confirm' } : { action: 'send', record: mine };
    case 'merge':
      return merge(mine, theirs, common?.get(identity));
    case 'keep':
      return { action: 'keep' };
    case 'remove':
      return { action: 'remove' };
    case 'erase':
      return { action: 'erase' };
  }
}

const rowState = ({ deleted, synced }: { deleted: boolean; synced: boolean }): RowState =>
  deleted ? 'deleted' : synced ? 'unchanged' : 'changed';

function copyState<M extends Model<M>>(
  mine: M,
  copy: ServerCopy<M> | undefined,
  sent: readonly M[] = [],
): CopyState {
  if (!copy) return 'missing';
  const { version, record } = copy;
  if (!record) return 'unreadable';
  // A copy that this device has sent itself contains nothing new, even if the answer was lost.
  const isOwn = !mine.synced && sent.some(earlier => earlier.hasSameValues(record));
  return version === mine.base || isOwn ? 'unchanged' : 'changed';
}

/** Joins a changed row with a copy that was changed by another device, or deleted. */
function merge<M extends Model<M>>(mine: M, theirs: M | undefined, common: M | undefined): Decision<M> {
  // The account was reset on another device: what both sides had before must not come back.
  const wasReset = mine.base > 0 && (!theirs || theirs.created > mine.base);
  const news = wasReset && common ? mine.changesSince(common) : mine;
  if (!news) return theirs ? { action: 'take', record: theirs } : { action: 'remove' };
  if (!theirs) return { action: 'send', record: news };
  const merged = theirs.mergeSince(news === mine ? common : news.before, news);
  // Lessons that only a later version of the app knows stay as they are.
  if (!merged) return { action: 'keep' };
  if (!merged.hasSameValues(theirs)) return { action: 'send', record: merged };
  return merged.hasSameValues(mine) ? { action: 'confirm' } : { action: 'take', record: theirs };
}

export function planSync<M extends Model<M>>(
  local: readonly Found<M>[],
  remote: readonly ServerCopy<M>[],
  memory?: SyncMemory<M>,
): SyncPlan<M> {
  const records: M[] = [];
  const update: [RowId, M][] = [];
  const remove: RowId[] = [];
  const confirm: [RowId, ServerCopy<M>][] = [];
  const outgoing: Outgoing<M>[] = [];
  const erase: Erasure<M>[] = [];
  const unpaired = new Map(remote.map(copy => [copy.identity, copy]));

  for (const [row, mine] of local) {
    // The server's copy replaces an unreadable row: see `LocalStorage.saveAll`.
    if (!mine) continue;
    const copy = unpaired.get(mine.identity);
    unpaired.delete(mine.identity);
    const decision = decide(mine, copy, memory);
    switch (decision.action) {
      case 'keep':
        records.push(mine);
        break;
      case 'take':
        records.push(decision.record);
        update.push([row, decision.record]);
        break;
      case 'confirm':
        records.push(mine);
        if (copy) confirm.push([row, copy]);
        break;
      case 'send': {
        const { record } = decision;
        records.push(record);
        outgoing.push({ row, record, isOwn: record.hasSameValues(mine), copy });
        break;
      }
      case 'remove':
        remove.push(row);
        break;
      case 'erase':
        if (copy) erase.push({ row, copy });
        break;
    }
  }
  const add = [...unpaired.values()].flatMap(({ record }) => record ?? []);
  return { records: [...records, ...add], add, update, remove, confirm, outgoing, erase };
}

/** Whether a plan changes what this device shows. */
export const bringsNews = ({ add, update, remove }: SyncPlan<unknown>): boolean =>
  add.length + update.length + remove.length > 0;
