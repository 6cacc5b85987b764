/** Decides what has to happen at the start before the learner can use the home page, such as a sign-in. */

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
  /** Undefined while the synchronised settings are loading. */
  readonly setupDone: boolean | undefined;
  readonly asksDeletion: boolean;
  readonly asksReset: boolean;
  /** Returns true at the first call after a sign-in, then false. Call this function only if you use the answer. */
  readonly justLoggedIn: () => boolean;
}

/** Returns the next step of the start. If several rules apply, the first rule counts. */
export function startStep(state: StartState): StartStep {
  if (state.backend === BackendType.unset) return state.showedOnboarding ? 'login' : 'onboarding';
  if (!state.hasClient) return 'restoreClient';
  if (state.backend === BackendType.local) return state.setupDone === false ? 'setupWizard' : 'nothing';
  if (state.asksDeletion) return 'deletionWarning';
  if (state.asksReset) return 'resetWarning';
  if (state.setupDone !== undefined && state.justLoggedIn()) return 'syncLocalData';
  return state.setupDone === false ? 'setupWizard' : 'nothing';
}
