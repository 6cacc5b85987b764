/** Moves progress that was made without an account into the learner's account. */
import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import type { AccountClient } from '../../backend/client/account_client';
import { LocalClient, LocalDataStatus } from '../../backend/client/local_client';
import { settingsNotifier } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { closeAllPages, openDialog } from '../../widgets/navigation/navigator';
import { NoticeDialog } from '../../widgets/navigation/notice_dialog';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import { PopButton } from '../../widgets/navigation/pop_button';
import { StyledText } from '../../widgets/text/styled_text';

/** The next page opens after this time at the latest, even if progress is still being copied to the account. */
const TRANSFER_TIMEOUT_MS = 3000;

/** Copies all records on this device to the account. Returns false if some records couldn't be copied. */
export async function transferLocalData(client: AccountClient): Promise<boolean> {
  try {
    return await client.transferLocalData();
  } catch (error) {
    LOG.severe('Failed to transfer local data', error);
    reportError(error, 'Failed to transfer local data');
    return false;
  }
}

export function TransferResult({ succeeded, isSent = false }: { succeeded: boolean; isSent?: boolean }) {
  const texts = useTexts();
  if (!succeeded) return <NoticeDialog title={texts.error} text={texts.pageSettingsTransferError} />;
  const text = isSent ? texts.pageSettingsTransferSuccess : texts.pageSettingsTransferSending;
  return <NoticeDialog title={texts.success} text={text} />;
}

/**
 * Called after a sign-in, if this device has data without an account. Transfers settings without asking, but progress
 * and presets only if the learner agrees.
 */
export async function offerTransfer(client: AccountClient): Promise<void> {
  const status = await LocalClient.instance.dataStatus();
  if (status === LocalDataStatus.noData) return;
  const asks = status === LocalDataStatus.hasData;
  if (asks) closeAllPages();
  if (asks && !(await openDialog(<TransferQuestion />))) return;
  const transfer = transferLocalData(client).then(succeeded => {
    if (asks && !succeeded) void openDialog(<TransferResult succeeded={false} />);
    return settingsNotifier.reload({ cacheOnly: true });
  });
  // The next page depends on the transferred settings: new learners see the setup wizard, others the home page.
  await Promise.race([transfer, new Promise(resolve => setTimeout(resolve, TRANSFER_TIMEOUT_MS))]);
}

function TransferQuestion() {
  const texts = useTexts();
  return (
    <PageDialog>
      <DialogTitle>{texts.pageSettingsTransferData}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center' }}>
        <StyledText>{texts.pageSettingsTransferLooksLike}</StyledText>
      </DialogContent>
      <DialogActions>
        <PopButton icon={<CloseRounded />} />
        <PopButton icon={<CheckRounded />} result={true} filled />
      </DialogActions>
    </PageDialog>
  );
}
