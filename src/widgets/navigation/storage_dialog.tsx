import Button from '@mui/material/Button';
import CircularProgress from '@mui/material/CircularProgress';
import Dialog from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { useState } from 'react';
import { answerDialog, type StorageNotice, storageNoticeTexts } from '../../backend/storage_notice';
import { useTexts } from '../../l10n/use_texts';

/** Dialog about a problem with saving. It isn't part of the page stack, because the Back button must not close it. */
export function StorageDialog({ notice, open }: { notice: StorageNotice; open: boolean }) {
  const texts = useTexts();
  const [answered, setAnswered] = useState<StorageNotice>();
  const waiting = answered === notice;
  const { title, message, action } = storageNoticeTexts(notice, texts);
  const answer = () => {
    if (notice.action) setAnswered(notice);
    void answerDialog();
  };
  return (
    <Dialog open={open}>
      <DialogTitle>{title}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center' }}>
        {waiting && notice.kind === 'openElsewhere' ? texts.storageWaitingForWindow : message}
      </DialogContent>
      <DialogActions>
        {waiting ? (
          <CircularProgress size={40} />
        ) : (
          <Button variant="contained" onClick={answer}>
            {action}
          </Button>
        )}
      </DialogActions>
    </Dialog>
  );
}
