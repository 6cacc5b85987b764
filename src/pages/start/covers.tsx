/** Opens the pages that cover the home page at the start, such as the welcome and the sign-in. */
import type { ReactElement } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { closeAllPages, openPage, whenReturned } from '../../widgets/navigation/navigator';
import { loadLoginPage, loadSetupWizard } from './next_pages';
import { Onboarding } from './onboarding';

/** Creates the pages that cover the home page. Only the welcome's code is loaded at every start. */
const covers = {
  onboarding: async () => <Onboarding />,
  login: loadLoginPage,
  deletionWarning: () => finalWarning(true),
  resetWarning: () => finalWarning(false),
  setupWizard: loadSetupWizard,
};

async function finalWarning(deletion: boolean): Promise<ReactElement> {
  const { AccountFinalWarning } = await import('../account/account_final_warning');
  return <AccountFinalWarning deletion={deletion} />;
}

export type Cover = keyof typeof covers;

let shown: Cover | undefined;

/** Shows a page in place of all open pages, unless `isWanted` returns false once its code is loaded. */
export async function cover(name: Cover, isWanted: () => boolean, instantly = false): Promise<void> {
  if (shown === name) return;
  try {
    const page = await covers[name]();
    // If the settings load slowly, the learner may have opened other pages. The setup waits until these are closed.
    if (name === 'setupWizard') await whenReturned();
    if (!isWanted()) return;
    // Skips the opening animation only if no other page of the start is visible.
    const closed = openPage(page, 'popup', { replaces: 'all', instantly: instantly && !shown });
    shown = name;
    void closed.then(() => {
      if (shown === name) shown = undefined;
    });
  } catch (error) {
    LOG.severe('Failed to load a page of the start', error);
    reportError(error, 'Failed to load a page of the start');
    throw error;
  }
}

/** Closes the welcome or the sign-in page, if one of them is open, and so shows the home page. */
export function closeWelcome(): void {
  if (shown === 'onboarding' || shown === 'login') closeAllPages();
}
