import { useStore } from '@nanostores/react';
import { useEffect } from 'react';
import { BackendType } from '../backend/backend_type';
import { BackendClient } from '../backend/client/backend_client';
import { LocalClient } from '../backend/client/local_client';
import { LocalSettings } from '../backend/settings/local_settings';
import { settingsNotifier } from '../backend/state/notifiers';
import { HomePage } from './home_page';
import { startStep } from './start_rules';

/** The home page, and what has to happen before the learner can use it. */
export function InitPage() {
  const client = useStore(BackendClient.instance);
  const backend = useStore(LocalSettings.backend);
  const showedOnboarding = useStore(LocalSettings.showedOnboarding);
  const setupDone = useStore(LocalSettings.setupDone);
  const settingsLoaded = useStore(settingsNotifier.loaded);

  useEffect(() => {
    ensureLoggedIn(backend, client, showedOnboarding, settingsLoaded ? setupDone : undefined);
  }, [backend, client, showedOnboarding, setupDone, settingsLoaded]);

  return <HomePage />;
}

function ensureLoggedIn(
  backend: BackendType,
  client: BackendClient | undefined,
  showedOnboarding: boolean,
  setupDone: boolean | undefined,
): void {
  const step = startStep({
    backend,
    hasClient: client !== undefined,
    showedOnboarding,
    setupDone,
    asksDeletion: false,
    asksReset: false,
    justLoggedIn: () => false,
  });
  // There is no sign-in yet, so everybody goes on without an account.
  if (step === 'onboarding' || step === 'login') LocalClient.instance.login();
  if (step === 'restoreClient' && backend === BackendType.local) LocalClient.instance.autoRefresh();
}
