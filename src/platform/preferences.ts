/**
 * Key-value store for the settings of this device. Values are booleans, integers or texts. Reads come from a copy in
 * memory; changes are written to the disk in the background.
 */

import { NoDatabaseError } from './database/database_errors';

export type PreferenceValue = boolean | number | string;

export interface Preferences {
  /** Reads the stored settings into memory. Before that, `get` returns undefined. */
  load(): Promise<void>;
  get(key: string): PreferenceValue | undefined;
  set(key: string, value: PreferenceValue): void;
  /** Tries again to write the changes that couldn't be written before. */
  store(): Promise<void>;
}

/** Creates preferences in memory, for tests. */
export function memoryPreferences(entries: Iterable<readonly [string, PreferenceValue]> = []): Preferences {
  const values = new Map(entries);
  return {
    load: async () => {},
    get: key => values.get(key),
    set: (key, value) => void values.set(key, value),
    store: async () => {},
  };
}

const STORE = 'preferences';

/**
 * Preferences in the browser's IndexedDB. Browsers write `localStorage` to the disk some seconds late, so a change
 * would be lost if the phone closed the app in between.
 */
export class BrowserPreferences implements Preferences {
  private readonly values = new Map<string, PreferenceValue>();
  /** Changes that aren't on the disk yet. Every write contains all of them. */
  private readonly unsaved = new Map<string, PreferenceValue>();
  private database: IDBDatabase | undefined;
  private isFailing = false;

  constructor(
    /** Called when a write fails. If several writes fail in a row, called only for the first. */
    private readonly onWriteError: (error: unknown) => void,
    /** Called when the browser closes the database after an error, or because it deletes the app's data. */
    private readonly onClosed: () => void,
  ) {}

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
    void this.store();
  }

  async store(): Promise<void> {
    if (this.database && this.write(this.database)) return;
    try {
      this.write(await this.open());
    } catch (error) {
      this.fail(error);
    }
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

  /** Starts to write all unsaved changes. Returns false if the browser has closed the database. */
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
    // An explicit commit completes even if the learner closes the page right after this call.
    write.commit();
    return true;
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
