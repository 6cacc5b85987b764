import CheckRounded from '@mui/icons-material/CheckRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { BackendClient } from '../../backend/client/backend_client';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { LOG } from '../../platform/logger';
import { composeMail } from '../../platform/mail';
import { openDialog } from '../../widgets/navigation/navigator';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import { PopButton } from '../../widgets/navigation/pop_button';

/** Where support reads its mail. */
const address: string = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tavolen.example';

/** Begins a letter to support. Whoever has no mail program is told where to write to. */
export function contactSupport(texts: AppLocalizations): void {
  void openDialog(<ContactDialog />);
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

function ContactDialog() {
  const texts = useTexts();
  return (
    <PageDialog>
      <DialogTitle>{texts.pageSettingsContact}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center', userSelect: 'text' }}>
        {texts.pageSettingsEmailDialog(address)}
      </DialogContent>
      <DialogActions>
        <PopButton icon={<CheckRounded />} label={texts.done} filled />
      </DialogActions>
    </PageDialog>
  );
}
