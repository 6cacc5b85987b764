import { LOG } from './logger';
import type { Reminder, Reminders } from './reminders';

const MINUTE = 60_000;

/**
 * Maximum delay of a reminder. A reminder with a longer delay is skipped. Some delay is normal, because browsers slow
 * down the timers of hidden pages.
 */
const MAX_DELAY_MS = 10 * MINUTE;

/** Shows reminders while the app is open in a tab or window. Browsers can't show them after the app is closed. */
export class BrowserReminders implements Reminders {
  readonly whileClosed = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly show: (reminder: Reminder) => Promise<void> = showNotification) {}

  async isAllowed({ ask } = { ask: false }): Promise<boolean> {
    return (ask ? await Notification.requestPermission() : Notification.permission) === 'granted';
  }

  async schedule(reminder: Reminder): Promise<void> {
    // Don't add an `await` before the new timer is started. Otherwise, two calls at the same time would start two
    // timers.
    clearTimeout(this.timer);
    this.check(reminder, new Date());
  }

  async cancel(): Promise<void> {
    clearTimeout(this.timer);
  }

  /**
   * Shows the reminder if it has become due since the last check. Checks again every minute, because timers stop while
   * the device sleeps, and because the learner may travel to another time zone.
   */
  private check(reminder: Reminder, lastCheck: Date): void {
    const now = new Date();
    const delay = +now - +nextTime(reminder, lastCheck);
    if (delay >= 0 && delay < MAX_DELAY_MS) {
      this.show(reminder).catch(error => LOG.severe('Failed to show the daily reminder', error));
    }
    const left = +nextTime(reminder, now) - +now;
    this.timer = setTimeout(() => this.check(reminder, now), Math.min(left, MINUTE));
  }
}

/** Returns the next time at which the clock shows `hour` and `minute`, either today or tomorrow. */
function nextTime({ hour, minute }: Pick<Reminder, 'hour' | 'minute'>, now: Date): Date {
  const on = (day: number) => new Date(now.getFullYear(), now.getMonth(), day, hour, minute);
  const today = on(now.getDate());
  return today > now ? today : on(now.getDate() + 1);
}

async function showNotification({ title, body }: Reminder): Promise<void> {
  // Notifications with the same tag replace each other, so two open windows show only one reminder.
  const options = { body, tag: 'reminder', icon: 'assets/icons/icon-192.png' };
  // Browsers on Android show notifications only from a service worker.
  const worker = await navigator.serviceWorker?.getRegistration();
  if (worker?.active) await worker.showNotification(title, options);
  else new Notification(title, options);
}
