import Button from '@mui/material/Button';
import Snackbar from '@mui/material/Snackbar';
import clsx from 'clsx';
import type { SnackBarMessage } from './snack_bar';
import styles from './snack_bar.module.css';

interface SnackBarViewProps {
  message: SnackBarMessage;
  aboveTabs: boolean;
  onClose: () => void;
}

export function SnackBarView({ message, aboveTabs, onClose }: SnackBarViewProps) {
  const { text, action, duration = 4000 } = message;
  return (
    <Snackbar
      className={clsx(styles.message, aboveTabs && styles.aboveTabs)}
      open
      message={text}
      autoHideDuration={duration}
      onClose={(_event, reason) => reason !== 'clickaway' && onClose()}
      // A tap closes the message, so that the learner can reach the content below it.
      onClick={onClose}
      action={
        action && (
          <Button
            color="inherit"
            onClick={event => {
              event.stopPropagation();
              onClose();
              action.run();
            }}
          >
            {action.label}
          </Button>
        )
      }
    />
  );
}
