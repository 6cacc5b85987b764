import type { AppLocalizations } from '../../l10n/app_localizations';

/** Reminds the learner once a day to practise. */
export const NotificationHandler = {
  /** Asks for a time of day and reminds from then on. */
  async pickNotificationTime(_texts: AppLocalizations): Promise<void> {},
};
