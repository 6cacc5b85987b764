/*
 * Checks that a date format created once still follows later changes of the time zone.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { dateFormat } from './dates';
import { englishTexts } from './texts';

afterEach(() => void vi.unstubAllEnvs());

it('dates are formatted correctly after the time zone of the device has changed', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  const name = dateFormat(englishTexts, { dateStyle: 'long' });
  const day = () => name.format(new Date(2025, 2, 7));
  expect(day()).toBe('March 7, 2025');
  // Midnight in Auckland is still March 6 in Los Angeles and in UTC.
  vi.stubEnv('TZ', 'Pacific/Auckland');
  expect(day()).toBe('March 7, 2025');
});
