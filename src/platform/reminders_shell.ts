import type { Reminder, Reminders } from './reminders';
import { type Shell, shell } from './shell';

const ID = 0;
const CHANNEL = 'tavolen';

/** Schedules reminders in Android, which shows them whether the app is running or not. */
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
    await this.cancel();
    await this.createChannel();
    await LocalNotifications.schedule({
      notifications: [
        {
          id: ID,
          channelId: CHANNEL,
          title,
          body,
          // The time is local: after a journey, the reminder follows the new time zone.
          schedule: { on: { hour, minute, second: 0 }, allowWhileIdle: true },
        },
      ],
    });
  }

  async cancel(): Promise<void> {
    const { LocalNotifications } = await this.plugins();
    await LocalNotifications.cancel({ notifications: [{ id: ID }] });
  }

  /** Creates the channel with which the learner can mute reminders in Android's settings. Keeps an existing channel. */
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
      // Android has notification channels only since version 8.
      if ((error as { code?: string }).code !== 'UNAVAILABLE') throw error;
    }
  }
}
