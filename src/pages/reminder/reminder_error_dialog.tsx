import CheckRounded from '@mui/icons-material/CheckRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { useTexts } from '../../l10n/use_texts';
import { PageDialog } from '../../widgets/navigation/page_dialog';
import { PopButton } from '../../widgets/navigation/pop_button';

export function ReminderErrorDialog() {
  const texts = useTexts();
  return (
    <PageDialog>
      <DialogTitle>{texts.error}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center', whiteSpace: 'pre-line' }}>
        {texts.dailyReminderError}
      </DialogContent>
      <DialogActions>
        <PopButton icon={<CheckRounded />} filled />
      </DialogActions>
    </PageDialog>
  );
}
