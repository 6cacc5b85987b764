import { useEffect, useState } from 'react';
import { accountClient } from '../../backend/client/account';
import type { SignInProvider } from '../../backend/client/account_client';
import { LOG } from '../../platform/logger';

/** Time after which the login page appears without buttons for Google and Apple if the server hasn't answered. */
const ANSWER_TIMEOUT_MS = 1000;

let known: readonly SignInProvider[] | undefined;

/** Asks the server for the supported sign-in providers. Called early, so that the login page opens faster. */
export async function loadProviders(): Promise<readonly SignInProvider[]> {
  try {
    known = await (await accountClient()).providers();
  } catch (error) {
    LOG.warning('Failed to ask for the ways to sign in', error);
  }
  return known ?? [];
}

/** Returns the supported sign-in providers, or undefined while the server's answer is pending. */
export function useProviders(): readonly SignInProvider[] | undefined {
  const [providers, setProviders] = useState(known);
  useEffect(() => {
    void loadProviders().then(setProviders);
    const timeout = setTimeout(() => setProviders(providers => providers ?? []), ANSWER_TIMEOUT_MS);
    return () => clearTimeout(timeout);
  }, []);
  return providers;
}
