/** What has to happen, or to cover the home page, before the learner can use the app. */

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
  /** Undefined while the synchronised settings are still being read. */
  readonly setupDone: boolean | undefined;
  readonly asksDeletion: boolean;
  readonly asksReset: boolean;
  /** True once after a sign-in, then false: only asked when nothing else comes first. */
  readonly justLoggedIn: () => boolean;
}

/** The first rule that applies. */
export function startStep(state: StartState): StartStep {
  if (state.backend === BackendType.unset) return state.showedOnboarding ? 'login' : 'onboarding';
  if (!state.hasClient) return 'restoreClient';
  if (state.backend === BackendType.local) return state.setupDone === false ? 'setupWizard' : 'nothing';
  if (state.asksDeletion) return 'deletionWarning';
  if (state.asksReset) return 'resetWarning';
  if (state.setupDone !== undefined && state.justLoggedIn()) return 'syncLocalData';
  return state.setupDone === false ? 'setupWizard' : 'nothing';
}
