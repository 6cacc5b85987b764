import { useEffect, useState } from 'react';
import { accountClient } from '../../backend/client/account';
import type { SignInProvider } from '../../backend/client/account_client';
import { LOG } from '../../platform/logger';

/** How long the login page waits for the answer, in milliseconds. */
const PATIENCE = 1000;

let known: readonly SignInProvider[] | undefined;

/** Finds out by which services learners can sign in. The login page needs no time for it when that is known. */
export async function askForProviders(): Promise<readonly SignInProvider[]> {
  try {
    known = await (await accountClient()).providers();
  } catch (error) {
    LOG.warning('Failed to ask for the ways to sign in', error);
  }
  return known ?? [];
}

/** Undefined for the moment in which the answer may still come. */
export function useProviders(): readonly SignInProvider[] | undefined {
  const [providers, setProviders] = useState(known);
  useEffect(() => {
    void askForProviders().then(setProviders);
    const patience = setTimeout(() => setProviders(providers => providers ?? []), PATIENCE);
    return () => clearTimeout(patience);
  }, []);
  return providers;
}
