/** The pages that cover the home page until the learner has dealt with them. */
import type { ReactElement } from 'react';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { closeAllPages, openPage, whenReturned } from '../../widgets/navigation/navigator';
import { loadLoginPage, loadSetupWizard } from './next_pages';
import { Onboarding } from './onboarding';

/** All but the first are fetched by those who meet them. */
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

/** Puts a page in place of everything that is open, unless something else is wanted by the time that it is there. */
export async function cover(name: Cover, isWanted: () => boolean, instantly = false): Promise<void> {
  if (shown === name) return;
  try {
    const page = await covers[name]();
    // With a slow database the learner may have begun already.
    if (name === 'setupWizard') await whenReturned();
    if (!isWanted()) return;
    // What covers another page comes as pages do.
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

/** Lets whoever has come through the welcome and the sign-in into the app. */
export function closeWelcome(): void {
  if (shown === 'onboarding' || shown === 'login') closeAllPages();
}
