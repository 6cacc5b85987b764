import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AccountClient } from '../../backend/client/account_client';
import { BrowserTabError } from '../../platform/browser_tab';
import { connectErrorReports } from '../../platform/error_reports';
import { signInWith } from './provider_sign_in';

const report = vi.fn();
beforeEach(() => {
  vi.useFakeTimers();
  report.mockClear();
  connectErrorReports(report);
});
afterEach(() => {
  vi.useRealTimers();
  connectErrorReports(undefined);
});

const serverError = (originalError: unknown, status = 0) =>
  Object.assign(new Error('Something went wrong.'), { status, isAbort: false, originalError });

/** Signs in through a window that stays open, at a service that refuses with an error. */
async function attempt(error: unknown, show = async () => {}) {
  const close = vi.fn(async () => {});
  const signUp = async (open: (address: string) => void, cancelled?: AbortSignal) => {
    open('https://provider.example');
    await Promise.resolve();
    cancelled?.throwIfAborted();
    throw error;
  };
  const result = signInWith('google', new AbortController(), {
    client: async () => ({ googleSignUp: signUp }) as unknown as AccountClient,
    launch: () => ({ show, close, closed: new Promise<void>(() => {}) }),
  });
  await vi.runAllTimersAsync();
  return {
    trouble: await result,
    reports: report.mock.calls.length,
    isClosed: close.mock.calls.length === 1,
  };
}

test.each([
  ['a change of mind', serverError(new Error('OAuth2 redirect error or missing code: denied')), undefined, 0],
  ['a missing line', serverError(new TypeError('Failed to fetch')), 'pageLoginAuthErrorMsgNetwork', 0],
  [
    'a line that broke',
    serverError(serverError(new TypeError('Failed to fetch'))),
    'pageLoginAuthErrorMsgNetwork',
    0,
  ],
  ['a refusal by the server', serverError(undefined, 400), 'pageLoginAuthErrorMsg', 1],
  ['a fault of ours', new TypeError('x is undefined'), 'pageLoginAuthErrorMsg', 1],
])(
  'after %s the window closes, and the learner hears what they need to',
  async (_, error, trouble, reports) => {
    expect(await attempt(error)).toEqual({ trouble, reports, isClosed: true });
  },
);

test('without a browser the learner is told, and nobody else', async () => {
  const fail = () => Promise.reject(new BrowserTabError('none'));
  expect(await attempt(new Error(), fail)).toMatchObject({
    trouble: 'pageLoginAuthErrorMsgNoBrowser',
    reports: 0,
  });
});
