/** Decides what has to happen before the learner can use the home page, such as opening the login page. */

import { BackendType } from '../../backend/backend_type';

export type StartStep =
  | 'login'
  | 'onboarding'
  | 'restoreClient'
  | 'setupWizard'
  | 'deletionWarning'
  | 'resetWarning'
  | 'syncLocalData'
  | 'nothing';

export interface StartState {
  readonly backend: BackendType;
  readonly hasClient: boolean;
  readonly showedOnboarding: boolean;
  /** True if the learner has finished the setup wizard. Undefined while the account's settings are loading. */
  readonly setupDone: boolean | undefined;
  readonly asksDeletion: boolean;
  readonly asksReset: boolean;
  /** Returns true only for the first call after a sign-in, so call this function only if you use the result. */
  readonly justLoggedIn: () => boolean;
}

/** Returns the next step while the app starts, such as 'login' to open the login page. */
export function startStep(state: StartState): StartStep {
  if (state.backend === BackendType.unset) return state.showedOnboarding ? 'login' : 'onboarding';
  if (!state.hasClient) return 'restoreClient';
  if (state.backend === BackendType.local) return state.setupDone === false ? 'setupWizard' : 'nothing';
  if (state.asksDeletion) return 'deletionWarning';
  if (state.asksReset) return 'resetWarning';
  if (state.setupDone !== undefined && state.justLoggedIn()) return 'syncLocalData';
  return state.setupDone === false ? 'setupWizard' : 'nothing';
}
