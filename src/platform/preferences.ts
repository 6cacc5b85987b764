/**
 * The device's small key-value store. It keeps booleans, integers and texts, each as what it is, and answers
 * from a copy in memory; what changes is written in the background, in order.
 */

export type PreferenceValue = boolean | number | string;

export interface Preferences {
  get(key: string): PreferenceValue | undefined;
  set(key: string, value: PreferenceValue): void;
}

export type PreferencesWriteError = (error: unknown, key: string) => void;

/** Preferences that last as long as the page, for tests. */
export function memoryPreferences(entries: Iterable<readonly [string, PreferenceValue]> = []): Preferences {
  const values = new Map(entries);
  return { get: key => values.get(key), set: (key, value) => void values.set(key, value) };
}

const STORE = 'preferences';

/**
 * The browser's side. IndexedDB rather than local storage, which browsers keep in memory for seconds before
 * they write it: a phone that ends the app right after a change would lose it.
 */
export async function openPreferences(onWriteError: PreferencesWriteError): Promise<Preferences> {
  const database = await openDatabase();
  const values = await readAll(database);
  return {
    get: key => values.get(key),
    set(key, value) {
      values.set(key, value);
      try {
        const write = database.transaction(STORE, 'readwrite', { durability: 'strict' });
        write.onabort = () => onWriteError(write.error, key);
        write.objectStore(STORE).put(value, key);
        // Ended by hand, so that the write outlives a page that is left at once.
        write.commit();
      } catch (error) {
        onWriteError(error, key);
      }
    },
  };
}

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('tavolen', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function readAll(database: IDBDatabase): Promise<Map<string, PreferenceValue>> {
  return new Promise((resolve, reject) => {
    const read = database.transaction(STORE);
    const keys = read.objectStore(STORE).getAllKeys();
    const values = read.objectStore(STORE).getAll();
    read.oncomplete = () =>
      resolve(new Map(keys.result.map((key, index) => [String(key), values.result[index]])));
    read.onabort = () => reject(read.error);
  });
}
