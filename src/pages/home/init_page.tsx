import { useStore } from '@nanostores/react';
import { Suspense, startTransition, useEffect, useState } from 'react';
import { BackendType } from '../../backend/backend_type';
import { accountClient, hasAccounts } from '../../backend/client/account';
import { type AccountClient, isAccountClient } from '../../backend/client/account_client';
import { BackendClient } from '../../backend/client/backend_client';
import { LocalClient } from '../../backend/client/local_client';
import { LocalSettings } from '../../backend/settings/local_settings';
import { settingsNotifier } from '../../backend/state/notifiers';
import { reportError } from '../../platform/error_reports';
import { whenIdle } from '../../platform/idle';
import { LOG } from '../../platform/logger';
import { ErrorBoundary } from '../../widgets/navigation/error_boundary';
import { whenSettled } from '../../widgets/navigation/navigator';
import { PageWaiting } from '../../widgets/navigation/page_waiting';
import { type Cover, closeWelcome, cover } from '../start/covers';
import { endFirstPicture } from '../start/first_picture/hand_over';
import { HomePage } from '../start/next_pages';
import { startStep } from '../start/start_rules';

const home = (
  <Suspense fallback={<PageWaiting />}>
    <HomePage />
  </Suspense>
);

/** How long the setup may take to come before the home page shows without it, in milliseconds. */
const PATIENCE = 1000;

/** How long a new learner waits for it where they are, after the welcome and the sign-in. */
const WELCOME_PATIENCE = 3000;

/** How long it takes until the account's client is fetched again when that failed. */
const RETRY_TIME = 5000;

/** The home page, and what has to happen before the learner can use it. */
export function InitPage() {
  const client = useStore(BackendClient.instance);
  const backend = useStore(LocalSettings.backend);
  const showedOnboarding = useStore(LocalSettings.showedOnboarding);
  const setupDone = useStore(LocalSettings.setupDone);
  const toDelete = useStore(LocalSettings.accountDelete);
  const toReset = useStore(LocalSettings.accountReset);
  const settingsLoaded = useStore(settingsNotifier.loaded);
  // Whoever is new here doesn't see the home page before the page that covers it.
  const [showsHome, setShowsHome] = useState(LocalSettings.setupDone.value);
  const [isOfferingTransfer, setIsOfferingTransfer] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the account's client looks at the last two itself
  useEffect(() => {
    if (isOfferingTransfer) return;
    let isCurrent = true;
    const showHome = () => startTransition(() => setShowsHome(true));
    const account = isAccountClient(client) ? client : undefined;
    const step = startStep({
      backend,
      hasClient: client !== undefined,
      showedOnboarding,
      setupDone: settingsLoaded ? setupDone : undefined,
      asksDeletion: account?.askDelete() ?? false,
      asksReset: account?.askReset() ?? false,
      justLoggedIn: () => account?.justLoggedIn() ?? false,
    });
    // Whoever isn't new after all, as the settings know better than the browser's short memory.
    if (step !== 'onboarding') endFirstPicture();
    const coverWith = (name: Cover, instantly = false) => cover(name, () => isCurrent, instantly);

    switch (step) {
      case 'onboarding':
      case 'login':
        if (step === 'login' && !hasAccounts) LocalClient.instance.login();
        else
          coverWith(step, !showsHome)
            // Then the app begins without a welcome.
            .catch(() => LocalClient.instance.login())
            // Nobody needs it behind the welcome yet: it is drawn while the learner thinks about the sign-in.
            .finally(() => step === 'login' && whenSettled().then(() => whenIdle(showHome)));
        break;
      case 'restoreClient':
        void restoreClient(backend);
        break;
      case 'syncLocalData':
        setIsOfferingTransfer(true);
        void offerTransfer(account).finally(() => setIsOfferingTransfer(false));
        break;
      case 'nothing':
        if (settingsLoaded) closeWelcome();
        break;
      default:
        coverWith(step).catch(() => {});
    }
    if (backend !== BackendType.unset) setTimeout(showHome, PATIENCE);
    const patience = client && setTimeout(closeWelcome, WELCOME_PATIENCE);
    return () => {
      isCurrent = false;
      clearTimeout(patience);
    };
  }, [backend, client, showedOnboarding, setupDone, settingsLoaded, isOfferingTransfer, toDelete, toReset]);

  // The end of the setup loads the home page again if its code couldn't be loaded behind the setup.
  return <ErrorBoundary attempt={setupDone}>{showsHome && home}</ErrorBoundary>;
}

async function restoreClient(backend: BackendType): Promise<void> {
  // Who has records here knows the app.
  LocalSettings.showedOnboarding.value = true;
  if (backend === BackendType.local || !hasAccounts) return LocalClient.instance.autoRefresh();
  try {
    await (await accountClient()).autoRefresh();
  } catch (error) {
    LOG.severe("Failed to load the account's client", error);
    reportError(error, "Failed to load the account's client");
    setTimeout(() => LocalSettings.backend.value === backend && void restoreClient(backend), RETRY_TIME);
  }
}

async function offerTransfer(account: AccountClient | undefined): Promise<void> {
  try {
    const { offerTransfer } = await import('../account/transfer');
    if (account) await offerTransfer(account);
  } catch (error) {
    LOG.severe('Failed to offer the transfer of local data', error);
    reportError(error, 'Failed to offer the transfer of local data');
  }
}
