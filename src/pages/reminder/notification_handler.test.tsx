import { beforeEach, expect, test, vi } from 'vitest';
import { LocalSettings } from '../../backend/settings/local_settings';
import { englishTexts } from '../../l10n/texts';
import { pageStack } from '../../widgets/navigation/page_handle';
import { NotificationHandler } from './notification_handler';

const device = {
  whileClosed: false,
  isAllowed: vi.fn(async () => true),
  schedule: vi.fn(async () => {}),
  cancel: vi.fn(async () => {}),
};
const { notificationsEnable: isOn, notificationsTime: time } = LocalSettings;

beforeEach(() => {
  vi.clearAllMocks();
  device.isAllowed.mockResolvedValue(true);
  isOn.change(false);
  time.change('18:30');
});

async function pick(chosen?: string) {
  const picking = NotificationHandler.pickNotificationTime(englishTexts, device);
  pageStack.close(pageStack.top ?? 0, chosen);
  await picking;
}

test('choosing a reminder time saves the time and schedules a daily notification', async () => {
  await pick('07:05');
  expect(isOn.value).toBe(true);
  expect(time.value).toBe('07:05');
  const { dailyReminderNotifTitle: title, dailyReminderNotifText: body } = englishTexts;
  expect(device.schedule).toHaveBeenCalledExactlyOnceWith({ hour: 7, minute: 5, title, body });

  await pick(undefined);
  expect(isOn.value).toBe(true);
  expect(device.schedule).toHaveBeenCalledOnce();
});

test.each([
  ['without permission', () => device.isAllowed.mockResolvedValue(false)],
  [
    'that the device fails to schedule',
    () => device.schedule.mockRejectedValueOnce(new Error('Too many alarms')),
  ],
])('choosing a reminder time %s switches the reminder off and shows an error', async (_, spoil) => {
  isOn.change(true);
  spoil();
  await pick('07:05');
  expect(isOn.value).toBe(false);
  expect(device.cancel).toHaveBeenCalledOnce();
  expect(pageStack.top).toBeDefined();
  pageStack.back();
});

test('the app start restores the reminder, or switches it off if notifications are not allowed', async () => {
  await NotificationHandler.init(englishTexts, device);
  expect(device.schedule).not.toHaveBeenCalled();

  isOn.change(true);
  await NotificationHandler.init(englishTexts, { ...device, whileClosed: true });
  expect(device.schedule).toHaveBeenCalledOnce();

  device.isAllowed.mockResolvedValue(false);
  await NotificationHandler.init(englishTexts, device);
  expect(isOn.value).toBe(false);
});
