import { afterEach, expect, it, vi } from 'vitest';
import { dateFormat } from './dates';
import { englishTexts } from './texts';

afterEach(() => void vi.unstubAllEnvs());

it('names the day of the calendar, also after a journey', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  const name = dateFormat(englishTexts, { dateStyle: 'long' });
  const day = () => name.format(new Date(2025, 2, 7));
  expect(day()).toBe('March 7, 2025');
  vi.stubEnv('TZ', 'Pacific/Auckland');
  expect(day()).toBe('March 7, 2025');
});
