/** The settings' row for the daily reminder; nothing where the device can't remind. */
export const ReminderSetting = () => null;
