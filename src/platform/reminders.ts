/** Daily notification that reminds the learner to practise. */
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
  /** True when notifications also appear while the app is closed and after the device restarts. */
  readonly whileClosed: boolean;
  /** Returns whether the app may show notifications. With `ask`, the device may ask the learner for permission. */
  isAllowed(options?: { ask: boolean }): Promise<boolean>;
  /** Shows the reminder every day from now on, and cancels the previous reminder. */
  schedule(reminder: Reminder): Promise<void>;
  cancel(): Promise<void>;
}

let ofDevice: Reminders | undefined;

/** Returns undefined in browsers without notifications, such as those of some phones. */
export function reminders(): Reminders | undefined {
  if (isInShell()) ofDevice ??= new ShellReminders();
  else if ('Notification' in globalThis) ofDevice ??= new BrowserReminders();
  return ofDevice;
}
