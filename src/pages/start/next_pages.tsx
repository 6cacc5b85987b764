/** What follows the welcome, which fetches it ahead: so it stands in the moment in which it is wanted. */
import type { ReactElement } from 'react';
import { loadOnce } from '../../utils/load_once';

export const loadLoginPage = loadOnce<void, ReactElement>(() =>
  import('../login/login_page').then(({ LoginPage }) => <LoginPage />),
);

export const loadSetupWizard = loadOnce<void, ReactElement>(() =>
  import('./setup_wizard').then(({ SetupWizard }) => <SetupWizard />),
);
