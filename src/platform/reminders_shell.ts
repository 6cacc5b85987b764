import type { Reminder, Reminders } from './reminders';
import { type Shell, shell } from './shell';

const ID = 0;
const CHANNEL = 'tavolen';

/** Schedules reminders in Android, which shows them even while the app is closed. */
export class ShellReminders implements Reminders {
  readonly whileClosed = true;

  constructor(private readonly plugins: Shell<'LocalNotifications'> = shell) {}

  async isAllowed({ ask } = { ask: false }): Promise<boolean> {
    const { LocalNotifications } = await this.plugins();
    const { display } = await (ask
      ? LocalNotifications.requestPermissions()
      : LocalNotifications.checkPermissions());
    return display === 'granted';
  }

  async schedule({ hour, minute, title, body }: Reminder): Promise<void> {
    const { LocalNotifications } = await this.plugins();
    await this.createChannel();
    // Replaces the previous reminder, which has the same ID.
    await LocalNotifications.schedule({
      notifications: [
        {
          id: ID,
          channelId: CHANNEL,
          title,
          body,
          // Android uses the local time. When the learner travels, the reminder follows the new time zone.
          schedule: { on: { hour, minute, second: 0 }, allowWhileIdle: true },
        },
      ],
    });
  }

  async cancel(): Promise<void> {
    const { LocalNotifications } = await this.plugins();
    await LocalNotifications.cancel({ notifications: [{ id: ID }] });
  }

  /** Creates the notification channel, with which the learner can mute reminders in Android's settings. */
  private async createChannel(): Promise<void> {
    const { LocalNotifications } = await this.plugins();
    try {
      await LocalNotifications.createChannel({
        id: CHANNEL,
        name: 'Tavolen',
        importance: 5,
        vibration: true,
      });
    } catch (error) {
      // Ignores the error `UNAVAILABLE`: Android 7 and older versions have no notification channels.
      if ((error as { code?: string }).code !== 'UNAVAILABLE') throw error;
    }
  }
}
