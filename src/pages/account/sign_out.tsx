import CircularProgress from '@mui/material/CircularProgress';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { useEffect } from 'react';
import { type AccountClient, isAccountClient } from '../../backend/client/account_client';
import { BackendClient } from '../../backend/client/backend_client';
import { LocalClient } from '../../backend/client/local_client';
import { useTexts } from '../../l10n/use_texts';
import { RoundButton } from '../../widgets/buttons/round_button';
import { openDialog, usePage } from '../../widgets/navigation/navigator';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import styles from './account.module.css';
import { countDelayedChanges, useUnsent } from './unsent';

let signingOut: Promise<void> | undefined;

/** Signs out and opens the login page. Also opens the login page for a learner without an account. */
export function signOut(): Promise<void> {
  signingOut ??= confirmAndSignOut().finally(() => {
    signingOut = undefined;
  });
  return signingOut;
}

/** Signs out. First warns the learner if some changes haven't been sent to the account server yet. */
async function confirmAndSignOut(): Promise<void> {
  const client = BackendClient.instance.value ?? LocalClient.instance;
  if (isAccountClient(client)) {
    const unsent = await countDelayedChanges(client);
    if (unsent > 0 && !(await openDialog(<UnsentDialog client={client} known={unsent} />))) return;
  }
  // Does nothing if the session has already ended while the dialog was open.
  if ((BackendClient.instance.value ?? LocalClient.instance) === client) client.logout();
}

/**
 * Dialog that asks the learner to wait until all changes are sent before signing out. Returns true if the app should
 * sign out now, and undefined if the learner has cancelled.
 */
function UnsentDialog({ client, known }: { client: AccountClient; known: number }) {
  const texts = useTexts();
  const page = usePage();
  const unsent = useUnsent(client, known);
  useEffect(() => void client.catchUp(), [client]);
  useEffect(() => {
    if (unsent === 0) page.close(true);
  }, [unsent, page]);
  return (
    <PageDialog>
      <DialogTitle>{texts.pageSettingsLogout}</DialogTitle>
      <DialogContent className={styles.waiting}>
        <p>{texts.pageSettingsUnsent(Math.max(unsent, 1))}</p>
        <p>{texts.pageSettingsLogoutWait}</p>
        <CircularProgress size={24} />
      </DialogContent>
      <DialogActions disableSpacing sx={{ flexWrap: 'wrap' }}>
        <RoundButton outlined size={48} text={texts.cancel} onPressed={() => page.close()} />
        <RoundButton size={48} text={texts.pageSettingsLogoutNow} onPressed={() => page.close(true)} />
      </DialogActions>
    </PageDialog>
  );
}
