/** Tests how the app uses Android's features. Fake plugins record the calls. */
import { expect, test } from 'vitest';
import { followBackButton } from './back_button';
import { BrowserTabError, openFromShell, sheetOfShell } from './browser_tab';
import { ShellReminders } from './reminders_shell';
import { setBarIcons } from './system_bars_shell';

/** Returns fake Android plugins that record all calls. `answers` contains the result or error of each method. */
function recordingShell(answers: Record<string, unknown> = {}) {
  const calls: unknown[][] = [];
  const note = (name: string) => async (argument: unknown, more?: unknown) => {
    calls.push(more ? [name, argument, more] : [name, argument]);
    if (answers[name] instanceof Error) throw answers[name];
    return answers[name];
  };
  // Like the real plugins, the fake plugin has a method for every possible name, even `then`.
  const plugin = new Proxy({}, { get: (_, name) => note(String(name)) });
  const plugins = {
    App: plugin,
    Browser: plugin,
    LocalNotifications: plugin,
    SafeArea: plugin,
    SystemBarsStyle: { Dark: 'DARK', Light: 'LIGHT' },
    SystemBarsType: { StatusBar: 'STATUS_BAR', NavigationBar: 'NAVIGATION_BAR' },
  };
  return { calls, shell: async () => plugins as never };
}

const reminder = { hour: 7, minute: 5, title: 'Guitar Time', body: 'Pick it up!' };

test('Android shows the reminder every day at the same local time', async () => {
  const { calls, shell } = recordingShell();
  await new ShellReminders(shell).schedule(reminder);
  const channel = { id: 'tavolen', name: 'Tavolen', importance: 5, vibration: true };
  const schedule = { on: { hour: 7, minute: 5, second: 0 }, allowWhileIdle: true };
  const notification = { id: 0, channelId: 'tavolen', title: 'Guitar Time', body: 'Pick it up!', schedule };
  expect(calls).toEqual([
    ['createChannel', channel],
    ['schedule', { notifications: [notification] }],
  ]);
});

test('reminders work on old Android versions without notification channels', async () => {
  const unavailable = Object.assign(new Error('Not available'), { code: 'UNAVAILABLE' });
  const old = recordingShell({ createChannel: unavailable });
  await new ShellReminders(old.shell).schedule(reminder);
  expect(old.calls.at(-1)?.[0]).toBe('schedule');

  const broken = recordingShell({ createChannel: new Error('Broken') });
  await expect(new ShellReminders(broken.shell).schedule(reminder)).rejects.toThrow('Broken');
});

test('reminders ask the learner for permission only with the option `ask`', async () => {
  const { calls, shell } = recordingShell({
    checkPermissions: { display: 'prompt' },
    requestPermissions: { display: 'granted' },
  });
  const reminders = new ShellReminders(shell);
  expect(await reminders.isAllowed()).toBe(false);
  expect(calls.map(([name]) => name)).toEqual(['checkPermissions']);
  expect(await reminders.isAllowed({ ask: true })).toBe(true);
});

test('the back button closes open pages, then minimizes the app', async () => {
  const { calls, shell } = recordingShell();
  let open = 1;
  followBackButton(() => open-- > 0, shell);
  await expect.poll(() => calls.length).toBe(1);
  const press = calls[0]?.[2] as () => void;
  press();
  expect(calls).toHaveLength(1);
  press();
  expect(calls[1]?.[0]).toBe('minimizeApp');
});

test('the Android app throws BrowserTabError if the phone has no browser to open a web page', async () => {
  const { shell } = recordingShell({ open: new Error('Unable to display URL') });
  await expect(openFromShell('https://tavolen.example', shell)).rejects.toThrow(BrowserTabError);
});

test('the app notices when the learner closes the sign-in window', async () => {
  const { calls, shell } = recordingShell({ addListener: { remove() {} } });
  const sheet = sheetOfShell(shell);
  await sheet.show('https://provider.example');
  const finished = calls.find(([name]) => name === 'addListener')?.[2] as () => void;
  finished();
  await sheet.closed;
});

test('the icons of both system bars change only when the colours behind them change', async () => {
  const { calls, shell } = recordingShell();
  const isDark = (...colours: string[]) => colours.at(-1) === 'brown';
  await setBarIcons('brown', 'white', shell, isDark);
  await setBarIcons('brown', 'white', shell, isDark);
  expect(calls).toEqual([
    ['setSystemBarsStyle', { type: 'NAVIGATION_BAR', style: 'LIGHT' }],
    ['setSystemBarsStyle', { type: 'STATUS_BAR', style: 'DARK' }],
  ]);
});
