import CircularProgress from '@mui/material/CircularProgress';
import { use } from 'react';
import { BackButton } from './back_button';
import { PageIdContext } from './page_handle';
import styles from './page_waiting.module.css';

/** Placeholder for a page whose code or texts are still loading. Has a back button, except on the home page. */
export const PageWaiting = () => (
  <div className={styles.waiting}>
    {use(PageIdContext) !== undefined && <BackButton />}
    <CircularProgress color="inherit" className={styles.sign} />
  </div>
);
