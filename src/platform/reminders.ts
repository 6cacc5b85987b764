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
  /** True if notifications also appear while the app is closed, and after the device restarts. */
  readonly whileClosed: boolean;
  /** Returns whether the app may show notifications. With `ask`, asks the learner for permission first. */
  isAllowed(options?: { ask: boolean }): Promise<boolean>;
  /** Shows this reminder every day from now on, instead of the previous reminder. */
  schedule(reminder: Reminder): Promise<void>;
  cancel(): Promise<void>;
}

let ofDevice: Reminders | undefined;

/** Returns the device's reminder service, or undefined if the browser can't show notifications. */
export function reminders(): Reminders | undefined {
  if (isInShell()) ofDevice ??= new ShellReminders();
  else if ('Notification' in globalThis) ofDevice ??= new BrowserReminders();
  return ofDevice;
}
