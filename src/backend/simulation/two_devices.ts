/** Simulates a learner who uses the same account on a phone and a tablet. */
import { afterEach, beforeEach, vi } from 'vitest';
import { SimulatedServer } from './simulated_server';

export const USER = 'anna';

export type Device = typeof import('./simulated_device');

/** Simulated phone. Each simulated device has its own copies of all modules, and so its own settings and records. */
export const phone: Device = await import('./simulated_device');
vi.resetModules();
export const tablet: Device = await import('./simulated_device');

export let server: SimulatedServer;

beforeEach(() => {
  server = new SimulatedServer();
  vi.stubGlobal('fetch', server.fetch);
  for (const token of ['phone', 'tablet']) server.users.set(token, USER);
});

afterEach(() => {
  for (const { BackendClient } of [phone, tablet]) BackendClient.instance.value?.logout();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Installs the app on a device and signs in. */
export const install = (device: Device) => device.install(device === phone ? 'phone' : 'tablet', USER);

/** Waits until no more requests are sent. */
export async function quiet(): Promise<void> {
  for (let asked = -1; asked !== server.log.length; ) {
    asked = server.log.length;
    for (let turns = 0; turns < 30; turns++) await new Promise(setImmediate);
  }
}

/** Synchronises all kinds of records, and waits until everything has been sent. */
export async function synchronise({ BackendClient, LocalStorage }: Device): Promise<void> {
  for (const schema of LocalStorage.schemas) await BackendClient.instance.value?.findAll(schema);
  await quiet();
}

/** Returns all records on the server, in the same form as `contents` returns the records on a device. */
export function serverContents({ LocalStorage, textOf }: Device): Record<string, string[]> {
  const state = { synced: true, deleted: false, created: 0, updated: 0 };
  const lists = LocalStorage.schemas.map(schema => {
    const records = [...server.rows(schema.collection).values()].map(row => {
      // The server stores a missing text as an empty string. Only the name of a preset can really be empty.
      const values = schema.keys.map(({ name }) => [
        name,
        row[name] === '' && name !== 'name' ? null : row[name],
      ]);
      return schema.load(Object.fromEntries(values), state);
    });
    return [schema.collection, records.map(textOf).sort()];
  });
  return Object.fromEntries(lists);
}
