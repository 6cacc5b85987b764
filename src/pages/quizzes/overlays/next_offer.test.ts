import { expect, test } from 'vitest';
import { nextOffer } from './streak_overlays';

test.each([
  [{ challengeCount: 9, dailyChallengeCount: 0 }, false, false, 'reminder'],
  [{ challengeCount: 5, dailyChallengeCount: 0 }, true, false, 'dailyChallenge'],
  [{ challengeCount: 4, dailyChallengeCount: 0 }, true, false, undefined],
  [{ challengeCount: 9, dailyChallengeCount: 1 }, true, false, undefined],
  [{ challengeCount: 9, dailyChallengeCount: 0 }, true, true, undefined],
])('after a streak with %o the offer is right', (counts, reminderOffered, dailyChallengeShown, offer) => {
  expect(nextOffer(counts, { reminderOffered, dailyChallengeShown })).toBe(offer);
});
