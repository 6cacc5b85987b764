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

/** Simulates a sign-in with Google that fails with `error`. `show` simulates opening Google's page. */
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
    errorText: await result,
    reports: report.mock.calls.length,
    isClosed: close.mock.calls.length === 1,
  };
}

test.each([
  [
    'the learner cancels',
    serverError(new Error('OAuth2 redirect error or missing code: denied')),
    undefined,
    0,
  ],
  ['the device is offline', serverError(new TypeError('Failed to fetch')), 'pageLoginAuthErrorMsgNetwork', 0],
  [
    'the connection breaks',
    serverError(serverError(new TypeError('Failed to fetch'))),
    'pageLoginAuthErrorMsgNetwork',
    0,
  ],
  ['the server refuses', serverError(undefined, 400), 'pageLoginAuthErrorMsg', 1],
  ['the app itself has a bug', new TypeError('x is undefined'), 'pageLoginAuthErrorMsg', 1],
])('the sign-in window closes when %s', async (_, error, errorText, reports) => {
  expect(await attempt(error)).toEqual({ errorText, reports, isClosed: true });
});

test("if Google's sign-in page cannot be opened, the app shows a message and sends no error report", async () => {
  const fail = () => Promise.reject(new BrowserTabError('none'));
  expect(await attempt(new Error(), fail)).toMatchObject({
    errorText: 'pageLoginAuthErrorMsgNoBrowser',
    reports: 0,
  });
});
