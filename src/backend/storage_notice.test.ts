import { expect, test } from 'vitest';
import { NoDatabaseError } from '../platform/database/database_errors';
import { storageNotice, tellNotSaved } from './storage_notice';

test('in a private window every save fails, but the learner is told once', () => {
  const refused = new NoDatabaseError(new DOMException('', 'SecurityError'));
  tellNotSaved(refused);
  expect(storageNotice.get()?.kind).toBe('unavailable');
  storageNotice.set(undefined);
  tellNotSaved(refused);
  expect(storageNotice.get()).toBe(undefined);
});
