import CircularProgress from '@mui/material/CircularProgress';
import { BackButton } from './back_button';
import styles from './page_waiting.module.css';

/** Placeholder with a back button, for pages whose code or texts take long to load. */
export const PageWaiting = () => (
  <div className={styles.waiting}>
    <BackButton />
    <CircularProgress color="inherit" className={styles.sign} />
  </div>
);
