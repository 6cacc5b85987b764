/** Pages that follow the welcome. The welcome loads their code in advance, so that each page opens without delay. */
import type { ReactElement } from 'react';
import { loadOnce } from '../../utils/load_once';
import { lazyView } from '../../widgets/navigation/lazy_view';

export const HomePage = lazyView(() => import('../home/home_page').then(it => it.HomePage));

export const loadLoginPage = loadOnce<void, ReactElement>(() =>
  import('../login/login_page').then(({ LoginPage }) => <LoginPage />),
);

export const loadSetupWizard = loadOnce<void, ReactElement>(() =>
  import('./setup_wizard').then(({ SetupWizard }) => <SetupWizard />),
);
