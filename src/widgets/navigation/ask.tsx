import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { openDialog } from './navigator';
import { PageDialog } from './page_dialog';
import { PopButton } from './pop_button';

/** Shows a yes/no question. Closing the dialog without an answer means no. */
export async function ask(title: string, question: string): Promise<boolean> {
  const answer = await openDialog<boolean>(
    <PageDialog>
      <DialogTitle>{title}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center' }}>{question}</DialogContent>
      <DialogActions>
        <PopButton icon={<CheckRounded />} result={true} filled />
        <PopButton icon={<CloseRounded />} result={false} />
      </DialogActions>
    </PageDialog>,
  );
  return answer === true;
}
