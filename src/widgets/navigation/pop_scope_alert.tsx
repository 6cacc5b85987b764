import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import type { ReactNode } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { openDialog } from './navigator';
import { PageDialog } from './page_dialog';
import { usePage } from './page_handle';
import { PopButton } from './pop_button';
import { useBackGuard } from './use_back_guard';

export interface PopScopeAlertProps {
  title: string;
  message: string;
  /** Asked at every attempt; true lets the page close without a question. */
  popWithoutAlert: () => boolean;
  /** Runs when the page was left by going back. */
  onPop: () => void;
  children: ReactNode;
}

/** Asks before its page is left by going back. */
export function PopScopeAlert({ title, message, popWithoutAlert, onPop, children }: PopScopeAlertProps) {
  const page = usePage();
  useBackGuard(async () => {
    try {
      const leaves = popWithoutAlert() || (await goBackAlert(title, message));
      if (!leaves || !page.isOpen) return;
      page.close();
      onPop();
    } catch (error) {
      LOG.severe(`Error in PopScopeAlert: ${error}`, error);
      reportError(error, 'Error in PopScopeAlert');
    }
  });
  return children;
}

/** Asks whether to leave; dismissing the question means no. */
async function goBackAlert(title: string, message: string): Promise<boolean> {
  const answer = await openDialog<boolean>(
    <PageDialog>
      <DialogTitle>{title}</DialogTitle>
      <DialogContent sx={{ textAlign: 'center' }}>{message}</DialogContent>
      <DialogActions>
        <PopButton icon={<CheckRounded />} result={true} filled />
        <PopButton icon={<CloseRounded />} result={false} />
      </DialogActions>
    </PageDialog>,
  );
  return answer === true;
}
