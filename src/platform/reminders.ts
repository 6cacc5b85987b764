/** One notification a day that brings the learner back to practising. */
import { BrowserReminders } from './reminders_browser';
import { ShellReminders } from './reminders_shell';
import { isInShell } from './shell';

export interface Reminder {
  readonly hour: number;
  readonly minute: number;
  readonly title: string;
  readonly body: string;
}

export interface Reminders {
  /** Whether it reminds while the app is closed too, and after a restart of the device. */
  readonly whileClosed: boolean;
  /** Whether notifications may be shown. Only `ask` may bring up the device's own question. */
  isAllowed(options?: { ask: boolean }): Promise<boolean>;
  /** From now on, every day, in place of the former one. */
  schedule(reminder: Reminder): Promise<void>;
  cancel(): Promise<void>;
}

let ofDevice: Reminders | undefined;

/** None where nothing can be shown to somebody who looks elsewhere, as in some phones' browsers. */
export function reminders(): Reminders | undefined {
  if (isInShell()) ofDevice ??= new ShellReminders();
  else if ('Notification' in globalThis) ofDevice ??= new BrowserReminders();
  return ofDevice;
}
