import Button from '@mui/material/Button';
import Dialog from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { useStore } from '@nanostores/react';
import { useEffect } from 'react';
import { storageNotice, storageNoticeTexts } from '../../backend/state/storage_notice';
import { useTexts } from '../../l10n/use_texts';
import { showSnackBar } from './snack_bar';

const READING_TIME = 12_000;

/**
 * Tells the learner of trouble with saving: in passing, or with a dialog that can only be left through its button.
 * The dialog is none of the page stack's, because going back must not close it.
 */
export function StorageNotice() {
  const notice = useStore(storageNotice);
  const texts = useTexts();
  const shown = notice && storageNoticeTexts(notice, texts);

  useEffect(() => {
    if (!notice || notice.blocking) return;
    const { title, message, action } = storageNoticeTexts(notice, texts);
    const run = () => void notice.action?.();
    showSnackBar({
      text: (
        <>
          <b>{title}</b>
          {`\n${message}`}
        </>
      ),
      action: action && notice.action ? { label: action, run } : undefined,
      duration: READING_TIME,
    });
    storageNotice.set(undefined);
  }, [notice, texts]);

  return (
    <Dialog open={notice?.blocking === true}>
      <DialogTitle>{shown?.title}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center' }}>{shown?.message}</DialogContent>
      <DialogActions>
        <Button variant="contained" onClick={() => notice?.action?.()}>
          {shown?.action}
        </Button>
      </DialogActions>
    </Dialog>
  );
}
