/*
 * Checks `startStep` with a table of learners and the step that each of them should get. A row
 * lists only the fields that differ from `settled`, and the test merges the two. A separate test
 * covers a side effect that the returned step can't reveal.
 */
import { expect, it, vi } from 'vitest';
import { BackendType } from '../../backend/backend_type';
import { type StartState, startStep } from './start_rules';

const { local, pocketBase, unset } = BackendType;

/**
 * A learner with an account and nothing left to do, for whom the step is 'nothing'. Changing a
 * value here also changes the rows that don't set that field.
 */
const settled: StartState = {
  backend: pocketBase,
  hasClient: true,
  showedOnboarding: true,
  setupDone: true,
  asksDeletion: false,
  asksReset: false,
  justLoggedIn: () => false,
};
/**
 * Returns true for every call, unlike the function in the app. That is enough here, because
 * `startStep` calls it at most once.
 */
const justLoggedIn = () => true;

// Rows with several reasons for a step check the order of the rules. With deletion, reset and an
// unfinished setup together, the deletion warning wins. Without an account, even a requested
// deletion and a fresh sign-in lead to 'nothing', because the rule for local data returns first.
it.each<[string, string, Partial<StartState>]>([
  ['a new learner', 'onboarding', { backend: unset, hasClient: false, showedOnboarding: false }],
  ['a new learner after the welcome pages', 'login', { backend: unset, hasClient: false }],
  ['a learner without an account', 'restoreClient', { backend: local, hasClient: false, setupDone: false }],
  ['a learner with an account', 'restoreClient', { hasClient: false, asksDeletion: true }],
  ['a new learner without an account', 'setupWizard', { backend: local, setupDone: false }],
  [
    'a learner without an account, while the settings load',
    'nothing',
    { backend: local, setupDone: undefined },
  ],
  [
    'a learner without an account, after the setup',
    'nothing',
    { backend: local, asksDeletion: true, justLoggedIn },
  ],
  [
    'an account that is to be deleted and reset',
    'deletionWarning',
    { asksDeletion: true, asksReset: true, setupDone: false },
  ],
  ['an account that is to be reset, after a sign-in', 'resetWarning', { asksReset: true, justLoggedIn }],
  ['a new account, after a sign-in', 'syncLocalData', { setupDone: false, justLoggedIn }],
  ['a new account', 'setupWizard', { setupDone: false }],
  ['an account, while the settings load', 'nothing', { setupDone: undefined }],
  ['an account, after the setup', 'nothing', {}],
])('when the app starts for %s, the next step is "%s"', (_name, step, state) =>
  expect(startStep({ ...settled, ...state })).toBe(step),
);

it('after a sign-in, the app waits for the account settings before it offers to transfer local data', () => {
  const justLoggedIn = vi.fn(() => true);
  startStep({ ...settled, setupDone: undefined, justLoggedIn });
  // Checks the call instead of the step, because the step would be 'nothing' in either case. If
  // the two conditions in `startStep` changed places, the only true result after the sign-in would
  // be used up while the settings load, and 'syncLocalData' would never follow.
  expect(justLoggedIn).not.toHaveBeenCalled();
});
