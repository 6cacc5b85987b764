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
import { removeFirstPicture } from '../start/first_picture/hand_over';
import { HomePage } from '../start/next_pages';
import { startStep } from '../start/start_rules';

const home = (
  <Suspense fallback={<PageWaiting />}>
    <HomePage />
  </Suspense>
);

/** Maximum time in milliseconds for which the home page is hidden while the setup wizard is loading. */
const MAX_HIDDEN_MS = 1000;

/** Maximum time that the login page stays open after a sign-in while the setup wizard is loading, in milliseconds. */
const MAX_SIGNED_IN_MS = 3000;

/** Time between two attempts to load the code for accounts, in milliseconds. */
const RETRY_MS = 5000;

/** Shows the home page. Before that, new learners see the welcome pages, the login page and the setup wizard. */
export function InitPage() {
  const client = useStore(BackendClient.instance);
  const backend = useStore(LocalSettings.backend);
  const showedOnboarding = useStore(LocalSettings.showedOnboarding);
  const setupDone = useStore(LocalSettings.setupDone);
  const toDelete = useStore(LocalSettings.accountDelete);
  const toReset = useStore(LocalSettings.accountReset);
  const settingsLoaded = useStore(settingsNotifier.loaded);
  // Hides the home page from new learners, so that it isn't visible for a moment before the welcome pages open.
  const [showsHome, setShowsHome] = useState(LocalSettings.setupDone.value);
  const [isOfferingTransfer, setIsOfferingTransfer] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: askDelete() and askReset() read the last two settings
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
    // Removes the welcome page of index.html, because the app opens another page.
    if (step !== 'onboarding') removeFirstPicture();
    const coverWith = (name: Cover, instantly = false) => cover(name, () => isCurrent, instantly);

    switch (step) {
      case 'onboarding':
      case 'login':
        if (step === 'login' && !hasAccounts) LocalClient.instance.login();
        else
          coverWith(step, !showsHome)
            // If the login page can't be loaded, the learner starts without an account.
            .catch(() => LocalClient.instance.login())
            // Renders the home page while the learner reads the login page, so that the home page is ready afterwards.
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
    if (backend !== BackendType.unset) setTimeout(showHome, MAX_HIDDEN_MS);
    const closing = client && setTimeout(closeWelcome, MAX_SIGNED_IN_MS);
    return () => {
      isCurrent = false;
      clearTimeout(closing);
    };
  }, [backend, client, showedOnboarding, setupDone, settingsLoaded, isOfferingTransfer, toDelete, toReset]);

  // If the home page couldn't be loaded, the app tries again when the learner has finished the setup wizard.
  return <ErrorBoundary attempt={setupDone}>{showsHome && home}</ErrorBoundary>;
}

async function restoreClient(backend: BackendType): Promise<void> {
  // Learners who have used the app before don't need the welcome pages.
  LocalSettings.showedOnboarding.change(true);
  if (backend === BackendType.local || !hasAccounts) return LocalClient.instance.autoRefresh();
  try {
    await (await accountClient()).autoRefresh();
  } catch (error) {
    LOG.severe('Failed to load the code for accounts', error);
    reportError(error, 'Failed to load the code for accounts');
    setTimeout(() => LocalSettings.backend.value === backend && void restoreClient(backend), RETRY_MS);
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
