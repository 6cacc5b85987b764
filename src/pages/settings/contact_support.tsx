import { BackendClient } from '../../backend/client/backend_client';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { LOG } from '../../platform/logger';
import { composeMail } from '../../platform/mail';
import { openDialog } from '../../widgets/navigation/navigator';
import { NoticeDialog } from '../../widgets/navigation/notice_dialog';

/** Where support reads its mail. */
const address: string = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tavolen.example';

/** Begins a letter to support. Whoever has no mail program is told where to write to. */
export function contactSupport(texts: AppLocalizations): void {
  void openDialog(
    <NoticeDialog title={texts.pageSettingsContact} text={texts.pageSettingsEmailDialog(address)} />,
  );
  const email = BackendClient.instance.value?.getEmail();
  try {
    composeMail({
      to: address,
      subject: texts.pageSettingsEmailSubject,
      body: email ? texts.pageSettingsEmailBodyAccount(email) : texts.pageSettingsEmailBody,
    });
  } catch (error) {
    LOG.warning("Couldn't launch email app", error);
  }
}
