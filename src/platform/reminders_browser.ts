import { LOG } from './logger';
import type { Reminder, Reminders } from './reminders';

const MINUTE = 60_000;

/** How late a notification still makes sense: browsers let pages that nobody sees wait a little. */
const PATIENCE = 10 * MINUTE;

/** Notifications of the page itself, which come only while it is open somewhere. */
export class BrowserReminders implements Reminders {
  readonly whileClosed = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly show: (reminder: Reminder) => Promise<void> = showNotification) {}

  async isAllowed({ ask } = { ask: false }): Promise<boolean> {
    return (ask ? await Notification.requestPermission() : Notification.permission) === 'granted';
  }

  async schedule(reminder: Reminder): Promise<void> {
    // Without a pause between them: of two calls at once, both would go on reminding.
    clearTimeout(this.timer);
    this.waitFor(nextTime(reminder, new Date()), reminder);
  }

  async cancel(): Promise<void> {
    clearTimeout(this.timer);
  }

  /** Looks at the clock every minute, since a timer stands still while the device sleeps. */
  private waitFor(due: Date, reminder: Reminder): void {
    const left = +due - Date.now();
    if (left > 0) {
      this.timer = setTimeout(() => this.waitFor(due, reminder), Math.min(left, MINUTE));
      return;
    }
    if (left > -PATIENCE) {
      this.show(reminder).catch(error => LOG.severe('Failed to show the daily reminder', error));
    }
    this.waitFor(nextTime(reminder, new Date()), reminder);
  }
}

/** When it is that time of day next. */
export function nextTime({ hour, minute }: Pick<Reminder, 'hour' | 'minute'>, now: Date): Date {
  const on = (day: number) => new Date(now.getFullYear(), now.getMonth(), day, hour, minute);
  const today = on(now.getDate());
  return today > now ? today : on(now.getDate() + 1);
}

async function showNotification({ title, body }: Reminder): Promise<void> {
  // Several windows show one.
  const options = { body, tag: 'reminder', icon: 'assets/icons/icon-192.png' };
  // On Android only the service worker can show any.
  const worker = await navigator.serviceWorker?.getRegistration();
  if (worker?.active) await worker.showNotification(title, options);
  else new Notification(title, options);
}
