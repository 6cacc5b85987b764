/*
 * Tests how settings load, save and notify, both on single settings made for a test and on the
 * shared `LocalSettings`. In-memory preferences take the place of the browser's storage, so a test
 * can prepare stored entries and then check exactly what was written. Each test starts with saving
 * switched off and with default values.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memoryPreferences, type PreferenceValue } from '../../platform/preferences';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { LocalSettings } from './local_settings';
import { choice, flag, integer, Setting, text, timeOfDay } from './setting';

// Far from UTC, so that the tests fail if a time is stored in the wrong time zone.
vi.hoisted(() => vi.stubEnv('TZ', 'America/New_York'));

// Settings are global: without this, a test would find the values that another test has set.
beforeEach(() => {
  // Saving stops first, otherwise restoring the defaults would write them to the preferences that
  // an earlier test has loaded.
  LocalSettings.release();
  // `LocalSettings` also holds methods and the `onClosed` callback, which have no value to
  // restore.
  const settings = Object.values(LocalSettings).filter(it => it instanceof Setting) as Setting<unknown>[];
  for (const setting of settings) setting.restore(setting.init);
});

test('a setting loads its stored value, or its default if the stored value is invalid', () => {
  const preferences = memoryPreferences([
    ['a', 'QuizDifficulty.hard'],
    ['b', 'QuizDifficulty.impossible'],
    ['c', '2099-01-01T07:05:00.000'],
    ['d', 'soon'],
    ['e', 42],
  ]);
  const difficulty = (key: string) => choice(key, QuizDifficulty.values, QuizDifficulty.incremental);
  // An unknown member name and an unreadable date both make `read` return undefined, so the
  // default stays. The stored time has no offset and is therefore parsed as local time: 07:05
  // comes back as 07:05, whereas parsing it as UTC would give 02:05 in New York.
  const cases: [{ reload(from: typeof preferences): void; value: unknown }, unknown][] = [
    [difficulty('a'), QuizDifficulty.hard],
    [difficulty('b'), QuizDifficulty.incremental],
    [timeOfDay('c', '18:30'), '07:05'],
    [timeOfDay('d', '18:30'), '18:30'],
    [integer('e', 1), 42],
    [text('missing', 'default'), 'default'],
  ];
  for (const [setting, expected] of cases) {
    setting.reload(preferences);
    expect(setting.value).toEqual(expected);
  }
});

test('settings are saved only when their value changes', async () => {
  const stored = new Map<string, PreferenceValue>();
  await LocalSettings.loadSettings({
    ...memoryPreferences(),
    // The default of this setting is true, so loading false is a real change. It must not be
    // written back, which the empty `stored` below confirms.
    get: key => (key === 'quiz.challenge' ? false : stored.get(key)),
    set: (key, value) => void stored.set(key, value),
  });
  // Both values equal the defaults, so no change is notified and nothing is saved.
  LocalSettings.dailyQuestionCount.change(30);
  LocalSettings.notificationsTime.change('18:30');
  expect([...stored]).toEqual([]);

  LocalSettings.guitarDroneVolume.change(90);
  LocalSettings.notificationsTime.change('07:05');
  LocalSettings.quizDifficulty.change(QuizDifficulty.easy);
  LocalSettings.powerUser.change(true);
  // Turns `powerUser` off again. The map keeps a key at its first position, so the entry stays
  // last and its value goes from true to false.
  LocalSettings.logoutReset();
  expect([...stored]).toEqual([
    ['general.dromeVolume', 90],
    ['notifications.time', '2099-01-01T07:05:00.000'],
    ['quiz.difficulty', 'QuizDifficulty.easy'],
    ['general.powerUser', false],
  ]);
});

test('a stored setting of the wrong type does not prevent the other settings from loading and being saved', async () => {
  const preferences = memoryPreferences([
    ['general.powerUser', 'yes'],
    ['daily.questionCount', 12],
  ]);
  // `loadSettings` collects the error, goes on with the remaining settings and throws at the end,
  // so the valid 12 is loaded even though the promise rejects.
  await expect(LocalSettings.loadSettings(preferences)).rejects.toThrow('general.powerUser');
  expect(LocalSettings.powerUser.value).toBe(false);
  expect(LocalSettings.dailyQuestionCount.value).toBe(12);

  // Saving resumes even for the setting whose entry couldn't be read, so a new choice replaces the
  // invalid entry.
  LocalSettings.powerUser.change(true);
  LocalSettings.dailyQuestionCount.change(13);
  expect(preferences.get('general.powerUser')).toBe(true);
  expect(preferences.get('daily.questionCount')).toBe(13);
});

test('a setting notifies its listeners once for each change, until they unsubscribe', () => {
  const setting = flag('key', false);
  const seen: boolean[] = [];
  // Taken off the object on purpose: `listen` has to work when it is called without its setting.
  const { listen } = setting;
  const stop = listen(value => seen.push(value));
  setting.change(true);
  setting.change(true);
  stop();
  setting.change(false);
  expect(seen).toEqual([true]);
});
