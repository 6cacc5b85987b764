/** What the app asks of the shell's plugins, told by plugins that only note it. */
import { expect, test } from 'vitest';
import { followBackButton } from './back_button';
import { BrowserTabError, openFromShell, sheetOfShell } from './browser_tab';
import { ShellReminders } from './reminders_shell';
import { chooseSigns } from './system_bars_shell';

/** Plugins that know every operation. Each notes its call and gives the answer listed for it, or throws it. */
function recordingShell(answers: Record<string, unknown> = {}) {
  const calls: unknown[][] = [];
  const note = (name: string) => async (argument: unknown, more?: unknown) => {
    calls.push(more ? [name, argument, more] : [name, argument]);
    if (answers[name] instanceof Error) throw answers[name];
    return answers[name];
  };
  // Like the real ones they even know `then`.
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

test('Android repeats the one reminder daily, by its clock', async () => {
  const { calls, shell } = recordingShell();
  await new ShellReminders(shell).schedule(reminder);
  const channel = { id: 'tavolen', name: 'Tavolen', importance: 5, vibration: true };
  const schedule = { on: { hour: 7, minute: 5, second: 0 }, allowWhileIdle: true };
  const notification = { id: 0, channelId: 'tavolen', title: 'Guitar Time', body: 'Pick it up!', schedule };
  expect(calls).toEqual([
    ['cancel', { notifications: [{ id: 0 }] }],
    ['createChannel', channel],
    ['schedule', { notifications: [notification] }],
  ]);
});

test('an Android without channels reminds too, other failures are told', async () => {
  const unavailable = Object.assign(new Error('Not available'), { code: 'UNAVAILABLE' });
  const old = recordingShell({ createChannel: unavailable });
  await new ShellReminders(old.shell).schedule(reminder);
  expect(old.calls.at(-1)?.[0]).toBe('schedule');

  const broken = recordingShell({ createChannel: new Error('Broken') });
  await expect(new ShellReminders(broken.shell).schedule(reminder)).rejects.toThrow('Broken');
});

test('only who wants to ask for the permission does', async () => {
  const { calls, shell } = recordingShell({
    checkPermissions: { display: 'prompt' },
    requestPermissions: { display: 'granted' },
  });
  const reminders = new ShellReminders(shell);
  expect(await reminders.isAllowed()).toBe(false);
  expect(calls.map(([name]) => name)).toEqual(['checkPermissions']);
  expect(await reminders.isAllowed({ ask: true })).toBe(true);
});

test('back leaves the app when nothing is open', async () => {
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

test('a device without a browser is told from other trouble', async () => {
  const { shell } = recordingShell({ open: new Error('Unable to display URL') });
  await expect(openFromShell('https://tavolen.example', shell)).rejects.toThrow(BrowserTabError);
});

test('a sheet tells when the learner closes it', async () => {
  const { calls, shell } = recordingShell({ addListener: { remove() {} } });
  const sheet = sheetOfShell(shell);
  await sheet.show('https://provider.example');
  const finished = calls.find(([name]) => name === 'addListener')?.[2] as () => void;
  finished();
  await sheet.closed;
});

test('the bars change when they have to, the upper one last, since its colour stands for both on old devices', async () => {
  const { calls, shell } = recordingShell();
  const isDark = (...colours: string[]) => colours.at(-1) === 'brown';
  await chooseSigns('brown', 'white', shell, isDark);
  await chooseSigns('brown', 'white', shell, isDark);
  expect(calls).toEqual([
    ['setSystemBarsStyle', { type: 'NAVIGATION_BAR', style: 'LIGHT' }],
    ['setSystemBarsStyle', { type: 'STATUS_BAR', style: 'DARK' }],
  ]);
});
