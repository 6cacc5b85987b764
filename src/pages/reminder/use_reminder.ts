import { useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { whenIdle } from '../../platform/idle';
import { LOG } from '../../platform/logger';

/** Restores the daily reminder when the app starts, and when the learner changes the language. */
export function useReminder(): void {
  const texts = useTexts();
  useEffect(() => whenIdle(() => void restoreReminder(texts)), [texts]);
}

async function restoreReminder(texts: AppLocalizations): Promise<void> {
  if (!LocalSettings.notificationsEnable.value) return;
  try {
    const { NotificationHandler } = await import('./notification_handler');
    await NotificationHandler.init(texts);
  } catch (error) {
    LOG.severe('Failed to init notification handler', error);
    reportError(error, 'Failed to init notification handler');
  }
}
