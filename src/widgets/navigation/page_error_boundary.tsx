import ErrorIcon from '@mui/icons-material/SentimentDissatisfiedRounded';
import { Component, type ReactNode, use } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackButton } from './back_button';
import styles from './page_error_boundary.module.css';
import { PageIdContext } from './page_handle';

/** Keeps a page that fails from taking the others with it. */
export class PageErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    LOG.severe('A page failed to draw', error);
    reportError(error, 'A page failed to draw');
  }

  override render() {
    return this.state.failed ? <FailedPage /> : this.props.children;
  }
}

function FailedPage() {
  const canLeave = use(PageIdContext) !== undefined;
  return (
    <div className={styles.failed}>
      {canLeave && (
        <div className={styles.back}>
          <BackButton />
        </div>
      )}
      <ErrorIcon className={styles.face} />
    </div>
  );
}
