import BackupRounded from '@mui/icons-material/BackupRounded';
import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import WarningAmberRounded from '@mui/icons-material/WarningAmberRounded';
import WarningRounded from '@mui/icons-material/WarningRounded';
import { useId } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import { PopButton } from '../../widgets/navigation/pop_button';
import { StyledText } from '../../widgets/text/styled_text';
import styles from './account.module.css';

const colour = (name: string) => `var(--mui-palette-${name})`;

const looks = {
  transfer: {
    Icon: BackupRounded,
    title: 'pageSettingsTransferData',
    message: 'pageSettingsTransferMessage',
    paper: colour('surfaceContainer'),
    text: colour('onSurface'),
    icon: colour('onSurface'),
    confirm: colour('primary-main'),
    onConfirm: colour('primary-contrastText'),
  },
  reset: {
    Icon: WarningAmberRounded,
    title: 'warning',
    message: 'pageSettingsResetWarning',
    paper: colour('surfaceContainer'),
    text: colour('onSurface'),
    icon: colour('error-main'),
    confirm: colour('error-main'),
    onConfirm: colour('error-contrastText'),
  },
  delete: {
    Icon: WarningRounded,
    title: 'warning',
    message: 'pageSettingsDeleteWarning',
    paper: colour('error-main'),
    text: colour('error-contrastText'),
    icon: colour('error-contrastText'),
    confirm: colour('error-contrastText'),
    onConfirm: colour('error-main'),
  },
} as const;

/** Confirmation dialog before all data is transferred, reset or deleted. Its result is true if the learner agrees. */
export function AccountWarningDialog({ type }: { type: keyof typeof looks }) {
  const texts = useTexts();
  const titleId = useId();
  const { Icon, title, message, paper, text, icon, confirm, onConfirm } = looks[type];
  return (
    <PageDialog
      aria-labelledby={titleId}
      slotProps={{ paper: { style: { backgroundColor: paper, color: text } } }}
    >
      <div className={styles.warning}>
        <Icon className={styles.sign} style={{ color: icon }} />
        <h2 id={titleId} className={styles.title}>
          {texts[title]}
        </h2>
        <p>
          <StyledText>{texts[message]}</StyledText>
        </p>
        {type !== 'transfer' && (
          <p>
            <StyledText>{texts.pageSettingsExtraSecurity}</StyledText>
          </p>
        )}
        <div className={styles.actions}>
          <PopButton icon={<CloseRounded />} color={text} />
          <PopButton
            icon={<CheckRounded />}
            result={true}
            filled
            color={confirm}
            foregroundColor={onConfirm}
          />
        </div>
      </div>
    </PageDialog>
  );
}
