import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import type { SyntheticEvent } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { reminders } from '../../platform/reminders';
import { FilledIconButton } from '../../widgets/buttons/filled_icon_button';
import { usePage } from '../../widgets/navigation/navigator';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import { PopButton } from '../../widgets/navigation/pop_button';
import styles from './reminder_time_dialog.module.css';

/** Dialog for choosing the time of the reminder. Its result is a time such as "18:30". */
export function ReminderTimeDialog() {
  const texts = useTexts();
  const page = usePage();
  const choose = (event: SyntheticEvent) => {
    event.preventDefault();
    page.close(new FormData(event.target as HTMLFormElement).get('time'));
  };
  return (
    <PageDialog slotProps={{ paper: { component: 'form', onSubmit: choose } }}>
      <DialogTitle>{texts.dailyReminder}</DialogTitle>
      <DialogContent className={styles.content}>
        <input
          className={styles.time}
          type="time"
          name="time"
          aria-label={texts.dailyReminder}
          defaultValue={LocalSettings.notificationsTime.value}
          required
        />
        {!reminders()?.whileClosed && <p className={styles.note}>{texts.pageSettingsReminderWhileOpen}</p>}
      </DialogContent>
      <DialogActions>
        <FilledIconButton type="submit" aria-label={texts.yes}>
          <CheckRounded />
        </FilledIconButton>
        <PopButton icon={<CloseRounded />} />
      </DialogActions>
    </PageDialog>
  );
}
