/**
 * The device's small key-value store. It keeps booleans, integers and texts, each as what it is, and answers
 * from a copy in memory; what changes is written in the background, in order.
 */

import { NoDatabaseError } from './database/database_errors';

export type PreferenceValue = boolean | number | string;

export interface Preferences {
  /** Reads what is stored; until then every entry is missing. */
  load(): Promise<void>;
  get(key: string): PreferenceValue | undefined;
  set(key: string, value: PreferenceValue): void;
  /** Stores what could not be stored yet. */
  store(): void;
}

/** Preferences that last as long as the page, for tests. */
export function memoryPreferences(entries: Iterable<readonly [string, PreferenceValue]> = []): Preferences {
  const values = new Map(entries);
  return {
    load: async () => {},
    get: key => values.get(key),
    set: (key, value) => void values.set(key, value),
    store: () => {},
  };
}

const STORE = 'preferences';

/**
 * The browser's side. IndexedDB rather than local storage, which browsers keep in memory for seconds before
 * they write it: a phone that ends the app right after a change would lose it.
 */
export class BrowserPreferences implements Preferences {
  private readonly values = new Map<string, PreferenceValue>();
  /** Changes that no write has stored yet. The next one takes them along. */
  private readonly unsaved = new Map<string, PreferenceValue>();
  private database: IDBDatabase | undefined;
  private isFailing = false;

  constructor(
    /** Hears of the first write that fails, and again when others have succeeded meanwhile. */
    private readonly onWriteError: (error: unknown) => void,
    /** Hears that the browser has closed the database, as it does after errors and when it clears everything. */
    private readonly onClosed: () => void,
  ) {}

  /** When this fails, changes are stored all the same as soon as that is possible. */
  async load(): Promise<void> {
    const database = await this.open();
    for (const [key, value] of await readAll(database)) this.values.set(key, value);
  }

  get(key: string): PreferenceValue | undefined {
    return this.values.get(key);
  }

  set(key: string, value: PreferenceValue): void {
    this.values.set(key, value);
    this.unsaved.set(key, value);
    this.store();
  }

  store(): void {
    if (!this.database || !this.write(this.database)) void this.reopen();
  }

  private async open(): Promise<IDBDatabase> {
    const database = await openDatabase();
    database.onclose = () => {
      this.database = undefined;
      for (const [key, value] of this.values) this.unsaved.set(key, value);
      this.onClosed();
    };
    this.database = database;
    return database;
  }

  /** False when the browser has closed the database, as it does after an error. */
  private write(database: IDBDatabase): boolean {
    let write: IDBTransaction;
    try {
      write = database.transaction(STORE, 'readwrite', { durability: 'strict' });
    } catch {
      return false;
    }
    const entries = [...this.unsaved];
    write.onabort = () => this.fail(write.error);
    write.oncomplete = () => {
      this.isFailing = false;
      for (const [key, value] of entries) if (this.unsaved.get(key) === value) this.unsaved.delete(key);
    };
    for (const [key, value] of entries) write.objectStore(STORE).put(value, key);
    // Ended by hand, so that the write outlives a page that is left at once.
    write.commit();
    return true;
  }

  private async reopen(): Promise<void> {
    try {
      this.write(await this.open());
    } catch (error) {
      this.fail(error);
    }
  }

  private fail(error: unknown): void {
    if (!this.isFailing) this.onWriteError(error);
    this.isFailing = true;
  }
}

function openDatabase(): Promise<IDBDatabase> {
  return new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('tavolen', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  }).catch(error => {
    throw new NoDatabaseError(error);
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
