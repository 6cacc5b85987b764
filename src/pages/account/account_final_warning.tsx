import WarningAmberRounded from '@mui/icons-material/WarningAmberRounded';
import WarningRounded from '@mui/icons-material/WarningRounded';
import CircularProgress from '@mui/material/CircularProgress';
import { type CSSProperties, useRef, useState } from 'react';
import { BackendClient } from '../../backend/client/backend_client';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { useStatusBarColour } from '../../theme/status_bar';
import { RoundButton } from '../../widgets/buttons/round_button';
import { openDialog, usePage } from '../../widgets/navigation/navigator';
import { NoticeDialog } from '../../widgets/navigation/notice_dialog';
import { PageTitle } from '../../widgets/navigation/page_title';
import { useBackGuard } from '../../widgets/navigation/use_back_guard';
import { StyledText } from '../../widgets/text/styled_text';
import styles from './account.module.css';

const surface = 'var(--mui-palette-surface)';
const onSurface = 'var(--mui-palette-onSurface)';
const error = 'var(--mui-palette-error-main)';
const onError = 'var(--mui-palette-error-contrastText)';

/** Page with the final warning before an account is deleted or reset. Appears after the learner has signed in again. */
export function AccountFinalWarning({ deletion }: { deletion: boolean }) {
  const texts = useTexts();
  const page = usePage();
  const [isWaiting, setIsWaiting] = useState(false);
  const header = useRef<HTMLElement>(null);
  useStatusBarColour(header);
  useBackGuard(() => {});

  const request = deletion ? LocalSettings.accountDelete : LocalSettings.accountReset;
  const close = () => {
    request.change('');
    page.close();
  };
  const confirm = async () => {
    if (isWaiting) return;
    setIsWaiting(true);
    const client = BackendClient.instance.value;
    try {
      if (deletion) await client?.deleteAccount();
      const isEmpty = deletion || ((await client?.resetAccount()) ?? true);
      close();
      if (!isEmpty)
        void openDialog(<NoticeDialog title={texts.warning} text={texts.pageSettingsResetLater} />);
    } catch (error) {
      setIsWaiting(false);
      const message = `Failed to ${deletion ? 'delete' : 'reset'} the account`;
      LOG.severe(message, error);
      reportError(error, message);
      void openDialog(<NoticeDialog title={texts.error} text={texts.pageLoginResetKO} />);
    }
  };

  const Icon = deletion ? WarningRounded : WarningAmberRounded;
  const [paper, text, sign] = deletion ? [error, onError, onError] : [surface, onSurface, error];
  return (
    <div className={styles.page} style={{ '--bar': paper, '--text': text } as CSSProperties}>
      <div className={styles.warning}>
        <header ref={header}>
          <Icon className={styles.sign} style={{ color: sign }} />
          <PageTitle className={styles.title}>
            {deletion ? texts.pageSettingsDeleteAccount : texts.pageSettingsResetAccount}
          </PageTitle>
        </header>
        <p>
          <StyledText>{deletion ? texts.pageSettingsDeleteFinal : texts.pageSettingsResetFinal}</StyledText>
        </p>
        <p>
          <StyledText>{texts.pageSettingsNoUndo}</StyledText>
        </p>
        <div className={styles.actions}>
          <RoundButton
            outlined
            size={48}
            text={texts.cancel}
            backgroundColor={paper}
            foregroundColor={text}
            onPressed={() => !isWaiting && close()}
          />
          <RoundButton
            size={48}
            text={deletion ? texts.delete : texts.reset}
            leading={isWaiting && <CircularProgress size={20} color="inherit" />}
            backgroundColor={sign}
            foregroundColor={deletion ? error : onError}
            onPressed={() => void confirm()}
          />
        </div>
      </div>
    </div>
  );
}
