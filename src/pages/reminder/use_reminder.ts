import { useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { whenIdle } from '../../platform/idle';
import { LOG } from '../../platform/logger';

/** Keeps a reminder that is on working from one start to the next, in the language of the app. */
export function useReminder(): void {
  const texts = useTexts();
  useEffect(() => whenIdle(() => void resume(texts)), [texts]);
}

async function resume(texts: AppLocalizations): Promise<void> {
  if (!LocalSettings.notificationsEnable.value) return;
  try {
    const { NotificationHandler } = await import('./notification_handler');
    await NotificationHandler.init(texts);
  } catch (error) {
    LOG.severe('Failed to init notification handler', error);
    reportError(error, 'Failed to init notification handler');
  }
}
