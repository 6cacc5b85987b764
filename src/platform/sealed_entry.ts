/**
 * Keeps an entry of the preferences encrypted. The key stays in the browser, which uses it but gives it to nobody, so
 * that a copy of the app's data is worth nothing elsewhere.
 */
import { LOG } from './logger';
import type { Preferences } from './preferences';

export type Entries = Pick<Preferences, 'get' | 'set'>;

/** Tells an encrypted entry from one in plain text. */
const SEAL = 'sealed:';
const ALGORITHM = 'AES-GCM';
const START = 12;

/** Reads the entry, and from then on stands between it and whoever changes it. */
export async function sealedEntry(entries: Entries, key: string, findKey = deviceKey): Promise<Entries> {
  const stored = entries.get(key);
  let value = stored;
  if (typeof stored === 'string' && stored.startsWith(SEAL)) {
    try {
      value = await unseal(stored, await findKey());
    } catch (error) {
      LOG.warning(`The entry ${key} can't be decrypted`, error);
      value = '';
    }
  }
  return {
    get: () => value,
    async set(_, changed) {
      value = changed;
      // Nothing is no secret, and has to be stored before the learner can leave.
      let sealed = '';
      if (changed !== '') {
        try {
          sealed = await seal(String(changed), await findKey());
        } catch (error) {
          LOG.warning(`The entry ${key} isn't stored, since it can't be encrypted`, error);
        }
      }
      if (value === changed) entries.set(key, sealed);
    },
  };
}

async function seal(text: string, key: CryptoKey): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(START));
  const encrypted = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, key, new TextEncoder().encode(text));
  return SEAL + btoa(String.fromCharCode(...iv, ...new Uint8Array(encrypted)));
}

async function unseal(sealed: string, key: CryptoKey): Promise<string> {
  const bytes = Uint8Array.from(atob(sealed.slice(SEAL.length)), character => character.charCodeAt(0));
  const iv = bytes.subarray(0, START);
  const text = await crypto.subtle.decrypt({ name: ALGORITHM, iv }, key, bytes.subarray(START));
  return new TextDecoder().decode(text);
}

export const makeKey = () =>
  crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ['encrypt', 'decrypt']);

const STORE = 'keys';

/** The key of this browser, made when it is first needed. */
async function deviceKey(): Promise<CryptoKey> {
  const made = await makeKey();
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('tavolen_keys', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onerror = () => reject(request.error);
    request.onsuccess = () => {
      const database = request.result;
      const transaction = database.transaction(STORE, 'readwrite', { durability: 'strict' });
      const store = transaction.objectStore(STORE);
      const found = store.get(STORE);
      let key = made;
      found.onsuccess = () => {
        if (found.result) key = found.result;
        else store.put(made, STORE);
      };
      transaction.oncomplete = () => {
        database.close();
        resolve(key);
      };
      transaction.onabort = () => reject(transaction.error);
    };
  });
}
