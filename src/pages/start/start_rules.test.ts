import { expect, it } from 'vitest';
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

it.each<[string, Partial<StartState>, string]>([
  ['a first start', { backend: unset, hasClient: false, showedOnboarding: false }, 'onboarding'],
  ['after the onboarding', { backend: unset, hasClient: false }, 'login'],
  ['a start without account', { backend: local, hasClient: false, setupDone: false }, 'restoreClient'],
  ['a start with an account', { hasClient: false, asksDeletion: true }, 'restoreClient'],
  ['no account, not set up', { backend: local, setupDone: false }, 'setupWizard'],
  ['no account, settings loading', { backend: local, setupDone: undefined }, 'nothing'],
  ['no account, set up', { backend: local, asksDeletion: true, justLoggedIn }, 'nothing'],
  [
    'deletion before reset and setup',
    { asksDeletion: true, asksReset: true, setupDone: false },
    'deletionWarning',
  ],
  ['reset before a fresh sign-in', { asksReset: true, justLoggedIn }, 'resetWarning'],
  ['a fresh sign-in before the setup', { setupDone: false, justLoggedIn }, 'syncLocalData'],
  ['an account, not set up', { setupDone: false }, 'setupWizard'],
  ['an account, settings loading', { setupDone: undefined }, 'nothing'],
  ['an account, set up', {}, 'nothing'],
])('%s', (_name, state, step) => expect(startStep({ ...settled, ...state })).toBe(step));

it('leaves the news of a fresh sign-in for later while the settings are loading', () => {
  let asked = false;
  startStep({ ...settled, setupDone: undefined, justLoggedIn: () => (asked = true) });
  expect(asked).toBe(false);
});
