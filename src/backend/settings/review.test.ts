/*
 * Tests the waiting times between requests for a store review, first as a pure calculation and
 * then through the whole request with a fake store and a clock that the test moves forward.
 */
import { expect, test, vi } from 'vitest';
import { LocalSettings } from './local_settings';
import { askReviewIfAvailable, shouldAskReview } from './review';

const DAY = 86_400_000;

test.each([
  [0, 0, true],
  [1, 9.99, false],
  [1, 10, true],
  [2, 59.99, false],
  [2, 60, true],
  [2, -60, true],
  [3, 364.99, false],
  [3, 365, true],
])(
  'after %i requests for a store review, the last one %d days ago, the app may ask again: %s',
  (requests, days, expected) => {
    // The last request is at time 0, so `days` is the distance to now. Only full days count: 9.99
    // days become 9, which is less than 10. A negative distance counts by its size, so -60 passes
    // like 60.
    expect(shouldAskReview(requests, 0, days * DAY)).toBe(expected);
  },
);

test('the app waits longer before each new request for a store review, and repeats failed requests', async () => {
  const requestReview = vi.fn(async () => {});
  const store = { requestReview, openListing: async () => {}, isReviewAvailable: vi.fn(async () => false) };
  let now = Date.UTC(2026, 0, 1);

  await askReviewIfAvailable(store, now);
  expect(requestReview).not.toHaveBeenCalled();

  store.isReviewAvailable.mockResolvedValue(true);
  requestReview.mockRejectedValueOnce(new Error('No network'));
  // The failed request records neither a mark nor a time, so the next call may ask again at the
  // same `now`.
  await askReviewIfAvailable(store, now);
  expect(LocalSettings.showedReview.value).toBe(false);

  await askReviewIfAvailable(store, now);
  expect(LocalSettings.showedReview.value).toBe(true);
  // The second 365 checks that the longest wait repeats once all three marks are set.
  for (const days of [10, 60, 365, 365]) {
    requestReview.mockClear();
    now += days * DAY;
    // One millisecond too early rounds down to a day less, so no request is made.
    await askReviewIfAvailable(store, now - 1);
    expect(requestReview).not.toHaveBeenCalled();
    await askReviewIfAvailable(store, now);
    expect(requestReview).toHaveBeenCalledOnce();
    expect(LocalSettings.showedReviewTime.value).toBe(now);
  }
});
