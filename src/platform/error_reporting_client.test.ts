import { afterEach, expect, it } from 'vitest';
import { holdErrorReports } from './error_reporting_client';
import { connectErrorReports, reportError } from './error_reports';

afterEach(() => connectErrorReports(undefined));

it('reports nothing before the consent is known, and only what the learner consents to', async () => {
  const sent: string[] = [];
  let opened = 0;
  let consent = false;
  const release = holdErrorReports(async () => {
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

it('sends what was held once the learner turns out to consent', async () => {
  const sent: string[] = [];
  const release = holdErrorReports(async () => ({ send: ({ message }) => sent.push(message) }));
  reportError(new Error(), 'early');
  release(() => true);
  await new Promise(resolve => setTimeout(resolve));
  expect(sent).toEqual(['early']);
});
