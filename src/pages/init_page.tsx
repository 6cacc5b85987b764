import { useStore } from '@nanostores/react';
import { type ReactElement, startTransition, useEffect, useState } from 'react';
import { BackendType } from '../backend/backend_type';
import { BackendClient } from '../backend/client/backend_client';
import { LocalClient } from '../backend/client/local_client';
import { LocalSettings } from '../backend/settings/local_settings';
import { settingsNotifier } from '../backend/state/notifiers';
import { reportError } from '../platform/error_reports';
import { whenIdle } from '../platform/idle';
import { LOG } from '../platform/logger';
import { openPage, whenReturned } from '../widgets/navigation/navigator';
import { HomePage } from './home_page';
import { startStep } from './start/start_rules';

const home = <HomePage />;

/** How long the setup may take to come before the home page shows without it, in milliseconds. */
const PATIENCE = 1000;

/** Their code is fetched by those who meet them. */
const covers = {
  onboarding: () => import('./start/onboarding').then(({ Onboarding }) => <Onboarding />),
  setupWizard: () => import('./start/setup_wizard').then(({ SetupWizard }) => <SetupWizard />),
};

/** The home page, and what has to happen before the learner can use it. */
export function InitPage() {
  const client = useStore(BackendClient.instance);
  const backend = useStore(LocalSettings.backend);
  const showedOnboarding = useStore(LocalSettings.showedOnboarding);
  const setupDone = useStore(LocalSettings.setupDone);
  const settingsLoaded = useStore(settingsNotifier.loaded);
  // Whoever is new here doesn't see the home page before the page that covers it.
  const [showsHome, setShowsHome] = useState(LocalSettings.setupDone.value);

  useEffect(() => {
    let isCurrent = true;
    const showHome = () => startTransition(() => setShowsHome(true));
    const step = startStep({
      backend,
      hasClient: client !== undefined,
      showedOnboarding,
      setupDone: settingsLoaded ? setupDone : undefined,
      asksDeletion: false,
      asksReset: false,
      justLoggedIn: () => false,
    });
    if (step === 'onboarding') {
      cover(covers.onboarding, () => isCurrent, true)
        // Then the app begins without a welcome.
        .catch(() => LocalClient.instance.login())
        .finally(() => whenIdle(showHome));
    } else setTimeout(showHome, PATIENCE);
    if (step === 'setupWizard') cover(covers.setupWizard, () => isCurrent).catch(() => {});
    // There is no sign-in yet, so everybody goes on without an account.
    if (step === 'login') LocalClient.instance.login();
    if (step === 'restoreClient' && backend === BackendType.local) {
      // Who has records here knows the app, also from before there was an onboarding.
      LocalSettings.showedOnboarding.value = true;
      LocalClient.instance.autoRefresh();
    }
    return () => {
      isCurrent = false;
    };
  }, [backend, client, showedOnboarding, setupDone, settingsLoaded]);

  return showsHome && home;
}

/** Covers the home page, unless something else has to happen by the time that the page is there. */
async function cover(
  load: () => Promise<ReactElement>,
  isWanted: () => boolean,
  instantly = false,
): Promise<void> {
  try {
    const page = await load();
    // With a slow database the learner may have begun already.
    await whenReturned();
    if (isWanted()) void openPage(page, 'popup', { replaces: 'all', instantly });
  } catch (error) {
    LOG.severe('Failed to load a page of the start', error);
    reportError(error, 'Failed to load a page of the start');
    throw error;
  }
}
