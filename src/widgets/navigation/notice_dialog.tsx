import CheckRounded from '@mui/icons-material/CheckRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { useTexts } from '../../l10n/use_texts';
import { PageDialog } from './page_dialog';
import { PopButton } from './pop_button';

/** Dialog with a message and a single button that closes it. */
export const NoticeDialog = ({ title, text }: { title: string; text: string }) => (
  <PageDialog>
    <DialogTitle>{title}</DialogTitle>
    <DialogContent sx={{ textAlign: 'center', whiteSpace: 'pre-line', userSelect: 'text' }}>
      {text}
    </DialogContent>
    <DialogActions>
      <PopButton icon={<CheckRounded />} label={useTexts().done} filled />
    </DialogActions>
  </PageDialog>
);
