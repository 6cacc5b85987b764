import { expect, test } from 'vitest';
import { LocalSettings } from '../settings/local_settings';
import { unfinishedReset } from './unfinished_reset';

test('what one learner has still to remove is remembered when another one begins anew on the same device', () => {
  // As stored before there could be several.
  LocalSettings.accountUnfinishedReset.value = '{"user":"anna","time":1,"collections":["quiz_activity"]}';
  unfinishedReset.remember({ user: 'ben', time: 2, collections: ['quiz_activity'] });
  unfinishedReset.finish('ben', 'quiz_activity');
  expect(unfinishedReset.isOf('ben')).toBe(false);
  expect(unfinishedReset.timeOf('anna', 'quiz_activity')).toBe(1);
  unfinishedReset.finish('anna', 'quiz_activity');
  expect(LocalSettings.accountUnfinishedReset.value).toBe('');
});
