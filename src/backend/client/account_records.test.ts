import { ClientResponseError } from 'pocketbase';
import { afterEach, expect, test, vi } from 'vitest';
import { connectErrorReports } from '../../platform/error_reports';
import { logFailure } from './account_records';

afterEach(() => connectErrorReports(undefined));

test.each([
  ['no response', 0, false],
  ['an error of the account server', 500, true],
  ['an error of a proxy while the account server restarts', 502, false],
])('a synchronisation that fails with %s (status %i) is reported: %s', (_, status, isReported) => {
  const report = vi.fn();
  connectErrorReports(report);
  logFailure('Failed to synchronise', new ClientResponseError({ status }));
  expect(report).toHaveBeenCalledTimes(Number(isReported));
});
