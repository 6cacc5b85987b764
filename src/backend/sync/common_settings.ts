/**
 * The settings as the account server last had them. They are kept as another user's as long as changes to them are
 * unsent: what differs from them was touched here, and only that goes into the account.
 */
import type { Model } from '../model/model';
import type { ModelSchema } from '../model/model_schema';
import type { RemoteSettings } from '../model/remote_settings';
import { LocalStorage } from '../storage/local_storage';

const ownerOf = (user: string) => `${user} on the server`;

/** To be called before a change. Until the first one, this device has what the server has. */
export async function keepCommonSettings(user: string, changed: RemoteSettings): Promise<void> {
  const { schema } = changed;
  const stored = (await LocalStorage.find(user, schema, undefined, false))?.[1];
  if (stored && !stored.synced) return;
  await LocalStorage.deleteAll(ownerOf(user), schema);
  await LocalStorage.save(ownerOf(user), stored?.clone() ?? changed.before, true);
}

/**
 * Takes the settings of a learner without an account into one, whose own go before them. Those may be unknown here: what
 * is taken over therefore counts as common, and not as touched.
 */
export async function adoptSettings(user: string, settings: RemoteSettings): Promise<void> {
  const { schema } = settings;
  const own = (await LocalStorage.find(user, schema, undefined, false))?.[1];
  const common = own?.synced === false ? await findCommon(user, schema) : own;
  const fill = (record: RemoteSettings | undefined) => record?.clone().merge(settings) ?? settings.clone();
  await LocalStorage.deleteAll(ownerOf(user), schema);
  await LocalStorage.save(ownerOf(user), fill(common), true);
  await LocalStorage.save(user, fill(own), false);
}

export async function findCommon<M extends Model<M>>(
  user: string,
  schema: ModelSchema<M>,
): Promise<M | undefined> {
  return (await LocalStorage.find(ownerOf(user), schema, undefined, false))?.[1];
}

/** Removes what this device holds of an account. */
export async function removeCopies(user: string): Promise<void> {
  for (const schema of LocalStorage.schemas) {
    await LocalStorage.deleteAll(user, schema);
    await LocalStorage.deleteAll(ownerOf(user), schema);
  }
}
