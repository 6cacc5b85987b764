import CircularProgress from '@mui/material/CircularProgress';
import { BackButton } from './back_button';
import styles from './page_waiting.module.css';

/** Stands in for a page whose code or texts are long in coming, and lets the learner go back. */
export const PageWaiting = () => (
  <div className={styles.waiting}>
    <BackButton />
    <CircularProgress color="inherit" className={styles.sign} />
  </div>
);
