/** Opens the pages that learners see before the home page, such as the welcome pages and the login page. */
import type { ReactElement } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { closeAllPages, openPage, whenReturned } from '../../widgets/navigation/navigator';
import { loadLoginPage, loadSetupWizard } from './next_pages';
import { Onboarding } from './onboarding';

/** Functions that load the pages that learners see before the home page. */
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

/** Loads a page and opens it in place of all other pages. Doesn't open it if `isWanted` returns false after loading. */
export async function cover(name: Cover, isWanted: () => boolean, instantly = false): Promise<void> {
  if (shown === name) return;
  try {
    const page = await covers[name]();
    // The learner may have opened other pages while the settings were loading. The setup wizard waits until they close.
    if (name === 'setupWizard') await whenReturned();
    if (!isWanted()) return;
    // Opens the page with an animation if it replaces another page, such as the login page.
    const closed = openPage(page, 'popup', { replaces: 'all', instantly: instantly && !shown });
    shown = name;
    void closed.then(() => {
      if (shown === name) shown = undefined;
    });
  } catch (error) {
    LOG.severe(`Failed to load the page "${name}"`, error);
    reportError(error, `Failed to load the page "${name}"`);
    throw error;
  }
}

/** Closes the welcome pages or the login page, so that the home page is visible. */
export function closeWelcome(): void {
  if (shown === 'onboarding' || shown === 'login') closeAllPages();
}
