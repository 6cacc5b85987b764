/*
 * Offers two ways to reach support at once: a dialog that shows the address, and a mail draft
 * addressed to it.
 */
import { BackendClient } from '../../backend/client/backend_client';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { LOG } from '../../platform/logger';
import { composeMail } from '../../platform/mail';
import { openDialog } from '../../widgets/navigation/navigator';
import { NoticeDialog } from '../../widgets/navigation/notice_dialog';

/**
 * Vite inserts this variable during the build, so a different address needs a new build.
 */
const supportAddress: string = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tavolen.example';

/** Opens a new mail to the support team, and a dialog with their address for learners without a mail program. */
export function contactSupport(texts: AppLocalizations): void {
  void openDialog(
    <NoticeDialog title={texts.pageSettingsContact} text={texts.pageSettingsEmailDialog(supportAddress)} />,
  );
  // Without a client or an email address, the draft uses the body that mentions no account.
  const email = BackendClient.instance.value?.getEmail();
  try {
    composeMail({
      to: supportAddress,
      subject: texts.pageSettingsEmailSubject,
      body: email ? texts.pageSettingsEmailBodyAccount(email) : texts.pageSettingsEmailBody,
    });
  } catch (error) {
    // A log entry is enough here, because the dialog with the address was already requested above.
    LOG.warning("Couldn't launch email app", error);
  }
}
