/*
 * Checks with a queue of prepared answers when `loadOnce` repeats a request.
 */
import { expect, it } from 'vitest';
import { forgetFailures, loadOnce } from './load_once';

it('after forgetFailures, loadOnce repeats failed requests but not successful requests', async () => {
  const answers = [Promise.reject(new Error('offline')), Promise.resolve('loaded')];
  const load = loadOnce((_: string) => answers.shift() ?? Promise.reject(new Error('one request too many')));

  const failed = load('page');
  await expect(failed).rejects.toThrow('offline');
  // The failed promise is kept until it is forgotten.
  expect(load('page')).toBe(failed);

  forgetFailures();
  expect(await load('page')).toBe('loaded');
  // The queue is empty now, so a third request would reject and fail the test.
  forgetFailures();
  expect(await load('page')).toBe('loaded');
});
