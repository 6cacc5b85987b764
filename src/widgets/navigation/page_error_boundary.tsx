import ErrorIcon from '@mui/icons-material/SentimentDissatisfiedRounded';
import { Component, type ReactNode } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';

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
    return this.state.failed ? <ErrorIcon sx={{ fontSize: 64, margin: 'auto' }} /> : this.props.children;
  }
}
