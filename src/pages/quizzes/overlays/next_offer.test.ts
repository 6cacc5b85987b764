/*
 * Checks which suggestion follows the streak celebration, using the pure function that makes the
 * choice, without any overlay or stored setting.
 */
import { expect, test } from 'vitest';
import { nextOffer } from './streak_overlays';

// The first two columns only complete the test's name. The rows with 5 and 4 challenges mark the
// limit, since the offer needs more than 4.
test.each([
  ['the reminder', 'before anything else', 9, 0, false, false, 'reminder'],
  ['the daily challenge', 'after five challenges', 5, 0, true, false, 'dailyChallenge'],
  ['nothing', 'after only four challenges', 4, 0, true, false, undefined],
  ['nothing', 'to learners who know the daily challenge', 9, 1, true, false, undefined],
  ['nothing', 'if both offers were made before', 9, 0, true, true, undefined],
])(
  'the streak celebration offers %s %s',
  (_, __, challengeCount, dailyChallengeCount, reminderOffered, dailyChallengeShown, offer) => {
    const made = { reminderOffered, dailyChallengeShown };
    expect(nextOffer({ challengeCount, dailyChallengeCount }, made)).toBe(offer);
  },
);
