import { expect, test } from 'vitest';
import { LocalSettings } from '../settings/local_settings';
import { unfinishedReset } from './unfinished_reset';

test('a device can remember unfinished account resets of several learners at the same time', () => {
  // Earlier versions of the app stored only one account reset, not a list.
  LocalSettings.accountUnfinishedReset.change('{"user":"anna","time":1,"collections":["quiz_activity"]}');
  unfinishedReset.remember({ user: 'ben', time: 2, collections: ['quiz_activity'] });
  unfinishedReset.finish('ben', 'quiz_activity');
  expect(unfinishedReset.isOf('ben')).toBe(false);
  expect(unfinishedReset.find('anna', 'quiz_activity')?.time).toBe(1);
  unfinishedReset.finish('anna', 'quiz_activity');
  expect(LocalSettings.accountUnfinishedReset.value).toBe('');
});
