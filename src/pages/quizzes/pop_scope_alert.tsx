import type { ReactNode } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { ask } from '../../widgets/navigation/ask';
import { usePage } from '../../widgets/navigation/page_handle';
import { useBackGuard } from '../../widgets/navigation/use_back_guard';

interface PopScopeAlertProps {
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
      const leaves = popWithoutAlert() || (await ask(title, message));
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
