import { beforeEach, expect, test, vi } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { openMemoryDatabase } from '../../platform/database/database_memory';
import { connectErrorReports } from '../../platform/error_reports';
import { BackendType } from '../backend_type';
import { LessonStatus } from '../model/lesson_status';
import { RemoteSettings } from '../model/remote_settings';
import { LocalSettings } from '../settings/local_settings';
import { LocalStorage } from '../storage/local_storage';
import { storageNotice } from '../storage_notice';
import { BackendClient } from './backend_client';
import { LocalClient, LocalDataStatus } from './local_client';

const client = LocalClient.instance;

beforeEach(() => LocalStorage.init(openMemoryDatabase));

test('a learner without an account can save records on the device, and delete all of them', async () => {
  client.login();
  expect(BackendClient.instance.value).toBe(client);
  expect(LocalSettings.backend.value).toBe(BackendType.local);

  expect(await client.dataStatus()).toBe(LocalDataStatus.noData);
  await client.save(new RemoteSettings());
  expect(await client.dataStatus()).toBe(LocalDataStatus.onlySettings);
  const status = new LessonStatus(Lesson.noteNames);
  expect((await client.save(status))?.hasSameValues(status)).toBe(true);
  expect(await client.save(status)).toBeUndefined();
  expect(await client.dataStatus()).toBe(LocalDataStatus.hasData);

  await client.deleteAccount();
  expect(await client.dataStatus()).toBe(LocalDataStatus.noData);
  expect(BackendClient.instance.value).toBeUndefined();
  expect(LocalSettings.backend.value).toBe(BackendType.unset);
});

test('a browser without storage has no records to move into an account', async () => {
  const refuse = () => Promise.reject(new Error('No place'));
  await expect(LocalStorage.init(refuse)).rejects.toThrow();
  expect(await client.dataStatus()).toBe(LocalDataStatus.noData);
});

test('storage errors are reported and shown to the learner, but not thrown', async () => {
  const report = vi.fn();
  connectErrorReports(report);
  const full = Object.assign(new Error('no room'), { name: 'QuotaExceededError' });
  const fail = () => Promise.reject(full);
  const database = await openMemoryDatabase();
  await LocalStorage.init(async () => database);
  Object.assign(database, { query: fail, run: fail });

  const { modelSchema } = LessonStatus;
  expect(await client.find(modelSchema)).toBeUndefined();
  expect(await client.findAll(modelSchema)).toBeUndefined();
  expect(await client.isEmpty(modelSchema)).toBe(false);
  expect(storageNotice.get()?.kind).toBe('notRead');
  expect(await client.save(new LessonStatus(Lesson.noteNames))).toBeUndefined();
  expect(storageNotice.get()?.kind).toBe('full');
  expect(await client.delete(new LessonStatus(Lesson.noteNames))).toBe(false);
  expect(report.mock.calls.map(([, message]) => message)).toEqual([
    'LocalClient.find collection=lesson_status error while searching model',
    'LocalClient.findAll collection=lesson_status error while searching all',
    'LocalClient.isEmpty collection=lesson_status error while checking if empty',
    'LocalClient.save collection=lesson_status error while saving model',
    'LocalClient.delete collection=lesson_status error while deleting model',
  ]);
  connectErrorReports(undefined);
});
