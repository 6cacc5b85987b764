/**
 * Encrypts one entry of the preferences. The encryption key can't be exported from the browser, so a copy of the app's
 * data can't be decrypted on another device.
 */
import { LOG } from './logger';
import type { Preferences } from './preferences';

export type Entries = Pick<Preferences, 'get' | 'set'>;

/** Prefix of encrypted entries. Entries from earlier versions of the app are plain text without this prefix. */
const PREFIX = 'sealed:';
const ALGORITHM = 'AES-GCM';
const IV_LENGTH = 12;

/**
 * Returns access to the encrypted entry `key` in `entries`: `get` returns the decrypted value, and `set` encrypts and
 * stores a new value.
 */
export async function sealedEntry(entries: Entries, key: string, findKey = deviceKey): Promise<Entries> {
  const stored = entries.get(key);
  let value = stored;
  if (typeof stored === 'string' && stored.startsWith(PREFIX)) {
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
      // Signing out stores an empty value without encryption, because the app could close before encryption ends.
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
  const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
  const encrypted = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, key, new TextEncoder().encode(text));
  return PREFIX + btoa(String.fromCharCode(...iv, ...new Uint8Array(encrypted)));
}

async function unseal(sealed: string, key: CryptoKey): Promise<string> {
  const bytes = Uint8Array.from(atob(sealed.slice(PREFIX.length)), character => character.charCodeAt(0));
  const iv = bytes.subarray(0, IV_LENGTH);
  const text = await crypto.subtle.decrypt({ name: ALGORITHM, iv }, key, bytes.subarray(IV_LENGTH));
  return new TextDecoder().decode(text);
}

export const makeKey = () =>
  crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ['encrypt', 'decrypt']);

const STORE = 'keys';

/** Returns the browser's encryption key for this app, which is created on the first call. */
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
