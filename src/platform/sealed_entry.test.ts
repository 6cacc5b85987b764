import { expect, test } from 'vitest';
import { memoryPreferences } from './preferences';
import { makeKey, sealedEntry } from './sealed_entry';

test('encrypted data can only be decrypted on the device that encrypted it', async () => {
  const preferences = memoryPreferences([['auth', 'from before']]);
  const [own, other] = [await makeKey(), await makeKey()];
  await expect(crypto.subtle.exportKey('raw', own)).rejects.toThrow();
  const open = (key: CryptoKey) => sealedEntry(preferences, 'auth', async () => key);

  const entry = await open(own);
  expect(entry.get('auth')).toBe('from before');
  entry.set('auth', 'first');
  entry.set('auth', 'token ü');
  await expect.poll(() => preferences.get('auth')).toMatch(/^sealed:[\w+/]+=*$/);
  expect((await open(own)).get('auth')).toBe('token ü');
  expect((await open(other)).get('auth')).toBe('');

  const late = entry.set('auth', 'late');
  entry.set('auth', '');
  expect(preferences.get('auth')).toBe('');
  await late;
  expect(preferences.get('auth')).toBe('');
});
