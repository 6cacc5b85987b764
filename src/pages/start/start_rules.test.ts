import { expect, it, vi } from 'vitest';
import { BackendType } from '../../backend/backend_type';
import { type StartState, startStep } from './start_rules';

const { local, pocketBase, unset } = BackendType;

const settled: StartState = {
  backend: pocketBase,
  hasClient: true,
  showedOnboarding: true,
  setupDone: true,
  asksDeletion: false,
  asksReset: false,
  justLoggedIn: () => false,
};
const justLoggedIn = () => true;

it.each<[string, string, Partial<StartState>]>([
  ['a newcomer', 'onboarding', { backend: unset, hasClient: false, showedOnboarding: false }],
  ['a newcomer after the welcome', 'login', { backend: unset, hasClient: false }],
  ['a learner without account', 'restoreClient', { backend: local, hasClient: false, setupDone: false }],
  ['a learner with an account', 'restoreClient', { hasClient: false, asksDeletion: true }],
  ['a new learner without account', 'setupWizard', { backend: local, setupDone: false }],
  ['no account, while the settings load', 'nothing', { backend: local, setupDone: undefined }],
  ['no account, after the setup', 'nothing', { backend: local, asksDeletion: true, justLoggedIn }],
  [
    'an account to be deleted and reset',
    'deletionWarning',
    { asksDeletion: true, asksReset: true, setupDone: false },
  ],
  ['an account to be reset, after a sign-in', 'resetWarning', { asksReset: true, justLoggedIn }],
  ['a new account, after a sign-in', 'syncLocalData', { setupDone: false, justLoggedIn }],
  ['a new account', 'setupWizard', { setupDone: false }],
  ['an account, while the settings load', 'nothing', { setupDone: undefined }],
  ['an account, after the setup', 'nothing', {}],
])('the next step of the start for %s is "%s"', (_name, step, state) =>
  expect(startStep({ ...settled, ...state })).toBe(step),
);

it('the start checks for a recent sign-in only after the settings have loaded', () => {
  const justLoggedIn = vi.fn(() => true);
  startStep({ ...settled, setupDone: undefined, justLoggedIn });
  expect(justLoggedIn).not.toHaveBeenCalled();
});
