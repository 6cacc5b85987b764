import NotificationsActiveRounded from '@mui/icons-material/NotificationsActiveRounded';
import NotificationsOffRounded from '@mui/icons-material/NotificationsOffRounded';
import NotificationsRounded from '@mui/icons-material/NotificationsRounded';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { dateFormat } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { reminders } from '../../platform/reminders';
import { SettingSelect } from '../../widgets/settings/setting_select';
import { NotificationHandler } from './notification_handler';

/** Settings row for the daily reminder. Not visible on devices without notifications. */
export function ReminderSetting() {
  const texts = useTexts();
  const time = useStore(LocalSettings.notificationsTime);
  const device = reminders();
  if (!device) return null;
  const clock = dateFormat(texts, { hour: 'numeric', minute: '2-digit' });
  const off = {
    label: texts.dailyReminderOff,
    icon: <NotificationsOffRounded />,
    onSelect: () => void NotificationHandler.cancelDailyNotification(),
  };
  const on = {
    label: texts.dailyReminderOn,
    summary: clock.format(new Date(`2099-01-01T${time}`)),
    icon: <NotificationsActiveRounded />,
    onSelect: () => void NotificationHandler.pickNotificationTime(texts),
  };
  return (
    <SettingSelect
      icon={<NotificationsRounded />}
      title={texts.dailyReminder}
      subtitle={!device.whileClosed && texts.pageSettingsReminderWhileOpen}
      setting={LocalSettings.notificationsEnable}
      values={
        new Map([
          [false, off],
          [true, on],
        ])
      }
    />
  );
}
