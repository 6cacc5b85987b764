import { afterEach, expect, it, vi } from 'vitest';
import { queueErrorReports } from './error_reporting_client';
import { connectErrorReports, reportError } from './error_reports';

afterEach(() => {
  connectErrorReports(undefined);
  vi.unstubAllGlobals();
});

it('error reports are sent only after the learner has agreed to them', async () => {
  const sent: string[] = [];
  let opened = 0;
  let consent = false;
  const release = queueErrorReports(async () => {
    opened++;
    return { send: ({ message }) => sent.push(message) };
  });
  const settle = () => new Promise(resolve => setTimeout(resolve));

  reportError(new Error(), 'early');
  await settle();
  expect(opened).toBe(0);

  release(() => consent);
  reportError(new Error(), 'refused');
  await settle();
  expect([opened, sent]).toEqual([0, []]);

  consent = true;
  reportError(new Error(), 'allowed');
  reportError(new Error('Minified React error #310'), 'the toolkit');
  await settle();
  expect([opened, sent]).toEqual([1, ['allowed']]);
});

it('errors that occur while the settings are loading are reported afterwards', async () => {
  const sent: string[] = [];
  const release = queueErrorReports(async () => ({ send: ({ message }) => sent.push(message) }));
  reportError(new Error(), 'early');
  release(() => true);
  await new Promise(resolve => setTimeout(resolve));
  expect(sent).toEqual(['early']);
});

it('uncaught errors are reported, but not the browser notice about ResizeObserver loops', async () => {
  const page = new EventTarget();
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  vi.stubGlobal('removeEventListener', page.removeEventListener.bind(page));
  const sent: unknown[] = [];
  queueErrorReports(async () => ({ send: ({ error }) => sent.push(error) }))(() => true);
  const notice = { message: 'ResizeObserver loop completed with undelivered notifications.', error: null };
  const error = new Error('A plain fault');
  for (const details of [notice, { message: error.message, error }])
    page.dispatchEvent(Object.assign(new Event('error'), details));
  await new Promise(resolve => setTimeout(resolve));
  expect(sent).toEqual([error]);
});
