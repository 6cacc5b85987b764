import { beforeEach, expect, test } from 'vitest';
import { NoDatabaseError } from '../platform/database/database_errors';
import { showNotSaved, storageNotice } from './storage_notice';

beforeEach(() => storageNotice.set(undefined));

test('if the browser refuses to store anything, the learner is informed only once', () => {
  const refused = new NoDatabaseError(new DOMException('', 'SecurityError'));
  showNotSaved(refused);
  expect(storageNotice.get()?.kind).toBe('unavailable');
  storageNotice.set(undefined);
  showNotSaved(refused);
  expect(storageNotice.get()).toBe(undefined);
});

test.each([
  ['InvalidStateError', 'Chrome: the state had changed since it was read from disk.'],
  ['UnknownError', 'Firefox, at the first visit: Could not create actor'],
  ['UnknownError', 'Firefox, with saved records: Unknown failure'],
])(
  'if the database cannot be opened because the disk is full, the notice says so: %s, %s',
  (name, message) => {
    showNotSaved(new NoDatabaseError(new DOMException(message, name)));
    expect(storageNotice.get()?.kind).toBe('full');
  },
);
