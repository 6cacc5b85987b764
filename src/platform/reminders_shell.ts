import type { Reminder, Reminders } from './reminders';
import { type Shell, shell } from './shell';

const ID = 0;
const CHANNEL = 'tavolen';

/** Android's own notifications, which come whether the app runs or not. */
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
          // By the device's clock, wherever it is taken.
          schedule: { on: { hour, minute, second: 0 }, allowWhileIdle: true },
        },
      ],
    });
  }

  async cancel(): Promise<void> {
    const { LocalNotifications } = await this.plugins();
    await LocalNotifications.cancel({ notifications: [{ id: ID }] });
  }

  /** What the learner can silence in the device's settings. Making it again changes nothing. */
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
      // Android had none before version 8, and needs none there.
      if ((error as { code?: string }).code !== 'UNAVAILABLE') throw error;
    }
  }
}
