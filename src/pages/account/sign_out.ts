import { BackendClient } from '../../backend/client/backend_client';
import { LocalClient } from '../../backend/client/local_client';

/** Leads to the login page, from an account as well as from learning without one. */
export const signOut = () => (BackendClient.instance.value ?? LocalClient.instance).logout();
