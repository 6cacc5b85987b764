import { expect, test } from 'vitest';
import { NoDatabaseError } from '../platform/database/database_errors';
import { showNotSaved, storageNotice } from './storage_notice';

test('if the browser refuses to store anything, the learner is informed only once', () => {
  const refused = new NoDatabaseError(new DOMException('', 'SecurityError'));
  showNotSaved(refused);
  expect(storageNotice.get()?.kind).toBe('unavailable');
  storageNotice.set(undefined);
  showNotSaved(refused);
  expect(storageNotice.get()).toBe(undefined);
});
