import ErrorIcon from '@mui/icons-material/SentimentDissatisfiedRounded';
import { Component, type ReactNode, use } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { BackButton } from './back_button';
import styles from './error_boundary.module.css';
import { PageIdContext } from './page_handle';

interface ErrorBoundaryProps {
  /** A new value tries again what failed; to take it away doesn't. */
  attempt?: unknown;
  /** Shown in place of what failed. */
  fallback?: ReactNode;
  children: ReactNode;
}

interface ErrorBoundaryState {
  attempt?: unknown;
  failed: boolean;
}

/** Keeps a page, or a part of one, that fails from taking the others with it. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { attempt: this.props.attempt, failed: false };

  static getDerivedStateFromProps({ attempt }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return attempt === state.attempt ? null : { attempt, failed: state.failed && !attempt };
  }

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    LOG.severe('Something failed to draw', error);
    reportError(error, 'Something failed to draw');
  }

  override render() {
    const { fallback = <FailedPage />, children } = this.props;
    return this.state.failed ? fallback : children;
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
      <ErrorIcon className={styles.face} titleAccess={useTexts().error} />
    </div>
  );
}
