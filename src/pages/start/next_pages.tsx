/** Pages that open after the welcome pages. Their code is loaded while the learner reads the welcome pages. */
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
