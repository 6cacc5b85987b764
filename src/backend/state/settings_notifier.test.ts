import { expect, test } from 'vitest';
import { install, phone, quiet, synchronise, tablet } from '../simulation/two_devices';

// Imported after both simulated devices, so that this store shares the modules and the settings of the tablet.
const { settingsNotifier } = await import('./notifiers');

const { LocalSettings, ThemeMode } = tablet;

test('loading the saved settings again does not undo the latest choice', async () => {
  const client = await install(tablet);
  await client.save(new tablet.RemoteSettings({ diagramLefty: false, quizLength: 10 }));
  LocalSettings.diagramLefty.change(true);
  LocalSettings.quizQuestionCount.change(25);
  await settingsNotifier.reload();
  await quiet();
  expect([LocalSettings.diagramLefty.value, LocalSettings.quizQuestionCount.value]).toEqual([true, 25]);

  const other = await install(phone);
  const [settings] = (await other.findAll(phone.RemoteSettings.modelSchema)) ?? [];
  expect(settings).toMatchObject({ diagramLefty: true, quizLength: 25 });
});

test.each([
  ['', undefined, 10],
  [', which then gets the new settings', 50, 50],
])('an account reset also resets the settings of another device%s', async (_, newLength, length) => {
  const other = await install(phone);
  await install(tablet);
  LocalSettings.theme.change(ThemeMode.dark);
  LocalSettings.diagramLefty.change(true);
  LocalSettings.chordStartupPreset.change('Mine');
  LocalSettings.quizQuestionCount.change(25);
  await quiet();
  await synchronise(phone);

  await other.resetAccount();
  if (newLength) await other.save(new phone.RemoteSettings({ quizLength: newLength }));
  await quiet();
  await settingsNotifier.reload();
  expect(LocalSettings.diagramLefty.value).toBe(false);
  expect(LocalSettings.chordStartupPreset.value).toBe('Default');
  expect(LocalSettings.quizQuestionCount.value).toBe(length);
  expect(LocalSettings.theme.value).toBe(ThemeMode.dark);
});
